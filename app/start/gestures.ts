// Phones load `react-native-gesture-handler` at startup: see `gestures.native.ts`. In browsers, the screens that use it load it.
export {}
