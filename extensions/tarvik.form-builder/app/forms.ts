// One file for both: a form asks the same things on a screen of its own and on the page of another.
export { FormGenerator } from './FormGenerator'
export { FormScreen } from './FormScreen'
