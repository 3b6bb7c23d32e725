// Shared setup of the unit tests.

// Mocks from the libraries themselves, because Jest has no native code. Gesture handler already needs worklets while it loads.
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'))
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
