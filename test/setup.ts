// Shared setup of the unit tests.

// Jest has no native code, so these libraries provide mocks. Gesture handler needs the worklets mock as soon as it loads.
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'))
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))

// `waitFor` gives up after a second by default. On slow machines, modules may still be compiling then.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native')
  library.configure({ asyncUtilTimeout: 10_000 })
  return library
})
