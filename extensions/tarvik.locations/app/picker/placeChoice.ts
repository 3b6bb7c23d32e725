// Bundled into one chunk, because `PreferredLocation` contains the picker.
export { PreferredLocation } from '../favourite/PreferredLocation'
export { LocationPicker } from './LocationPicker'
export { LocationPickerModal } from './LocationPickerModal'
