// Shared set-up of the unit tests.

// Its native part is missing under Jest; the library brings a stand-in.
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))

// The library's build for phones is an ES module, which Jest does not read.
jest.mock('react-redux', () => jest.requireActual('../node_modules/react-redux/dist/cjs/index.js'))
