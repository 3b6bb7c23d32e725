// Shared setup of the unit tests.

// Jest has no native code, so these libraries provide mocks. Gesture handler needs the worklets mock as soon as it loads.
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'))
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
