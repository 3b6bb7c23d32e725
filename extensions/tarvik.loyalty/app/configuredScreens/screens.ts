// One file for all: they are put together from the same components.
export { default as GenericScreen } from './GenericScreen'
export { default as GenericListScreen } from './list/GenericListScreen'
export { default as GenericTabScreen } from './tabs/GenericTabScreen'
