// Bundled into one chunk, because the tile with the favourite place contains the picker.
export { PreferredLocation } from '../favourite/PreferredLocation'
export { LocationPicker } from './LocationPicker'
export { LocationPickerModal } from './LocationPickerModal'
