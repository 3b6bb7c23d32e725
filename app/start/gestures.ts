// Browsers don't need this library at the start. The screens that use it load it.
export {}
