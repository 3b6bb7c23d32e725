// Loaded together, because both draw the same fields.
export { FormGenerator } from './FormGenerator'
export { FormScreen } from './FormScreen'
