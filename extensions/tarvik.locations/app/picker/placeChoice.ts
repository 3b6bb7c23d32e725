// Loaded together, because `PreferredLocation` needs the picker anyway.
export { PreferredLocation } from '../favourite/PreferredLocation'
export { LocationPicker } from './LocationPicker'
export { LocationPickerModal } from './LocationPickerModal'
