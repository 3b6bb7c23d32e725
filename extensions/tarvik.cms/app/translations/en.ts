const form = {
  formInvalidTitle: 'Missing data',
  formInvalidMessage: 'Fields with * are required.',
  errorTitle: 'Unexpected error',
  errorMessage: 'Unfortunately the data could not be saved. Please try again later.',
  dataNotAvailable: 'Unfortunately, we are not able to load your data.',
}

export const en = {
  emptyFieldText: '-',
  cmsListScreen: {
    dataNotAvailable: 'Unfortunately, we are not able to load your data.',
    createButtonText: 'New',
    navbarFilterItemText: 'Filter',
    fileOpenButtonText: 'Open',
  },
  cmsCreateScreen: {
    ...form,
    submitButtonText: 'Send',
    maybeArrivedMessage: 'The entry may have arrived all the same. Please look at the list before you send it again.',
    arrivedTitle: 'Your last entry has arrived',
    arrivedMessage: 'You can find it in the list, and don’t need to write it again.',
  },
  cmsEditScreen: {
    ...form,
    submitButtonText: 'Update',
    notAllowed: 'Nothing can be written here.',
    fieldMissing: 'Please fill this in.',
    deleteButtonText: 'Delete entry',
    deleteAlert: { title: 'Delete entry?', confirm: 'Delete', cancel: 'Cancel' },
    deleteError: {
      title: 'An error occurred',
      message: 'The entry could not be deleted. Please reload the page and try again.',
    },
  },
}
