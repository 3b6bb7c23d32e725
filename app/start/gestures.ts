// Browsers don't need this library at startup. The screens that use it load it.
export {}
