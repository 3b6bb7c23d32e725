// Shared set-up of the unit tests.

// Its native part is missing under Jest; the library brings a stand-in.
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
