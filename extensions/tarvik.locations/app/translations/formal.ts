export const formal = {
  preferredLocation: {
    locationPickerPlaceholder: 'Wählen Sie Ihren bevorzugten Standort',
  },
}
