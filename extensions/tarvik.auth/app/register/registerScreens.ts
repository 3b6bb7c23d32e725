// One file for both: they differ in how the fields are arranged only.
export { default as GroupedRegisterScreen } from './GroupedRegisterScreen'
export { default as RegisterScreen } from './RegisterScreen'
