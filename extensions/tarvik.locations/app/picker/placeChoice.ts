// One file for all: the tile of the customer's own place is also where he chooses it.
export { PreferredLocation } from '../favourite/PreferredLocation'
export { LocationPicker } from './LocationPicker'
export { LocationPickerModal } from './LocationPickerModal'
