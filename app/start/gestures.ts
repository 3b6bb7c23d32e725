// Browsers have gestures by themselves: the library comes with the screens that use it.
export {}
