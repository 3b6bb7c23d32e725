// Shared set-up of the unit tests.

// Its native part is missing under Jest; the library brings a stand-in.
// Gesture handler asks for the second engine as it loads.
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'))
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
