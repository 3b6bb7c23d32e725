// Empty: browsers load `react-native-gesture-handler` with the first screen that needs it. `gestures.native.ts` is for phones.
export {}
