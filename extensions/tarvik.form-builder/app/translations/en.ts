export const en = {
  errorTitles: { unexpectedError: 'Error', requiredFieldsMissing: 'Error', invalidEmailAddress: 'Error' },
  errorMessages: {
    unexpectedError: 'Unexpected error occurred.',
    requiredFieldsMissing: 'Please fill out all required fields.',
    invalidEmailAddress: 'Provided email address is not valid.',
  },
  formScreen: {
    previousSubmissionsCaption: 'Your previous submissions',
    requiredFieldAlertText: 'Fields with * are required',
    sendButtonText: 'Submit',
    empty: 'No form was found for this screen.',
    submitSuccessTitle: 'Thank you',
    submitSuccessMessage: 'The form was successfully submitted',
    maybeSentMessage:
      'The form may have arrived all the same. Please look at your previous submissions before you send it again.',
    maybeSentUnseenMessage: 'The form may have arrived all the same.',
    addPhotoButtonText: 'Add image',
    addMorePhotosButtonText: 'Add another image',
    maxPhotosButtonText: { one: 'You can add only {{limit}} image!', other: 'You can add only {{limit}} images!' },
  },
  formSubmissionDetailScreen: { previousEntriesCaption: 'Your previous submissions' },
  imagePicker: {
    takePhotoButtonTitle: 'Camera',
    chooseFromLibraryButtonTitle: 'Gallery',
    cancelButtonTitle: 'Cancel',
    permissionDenied: {
      title: 'No Permissions',
      text: 'The app may not use the camera. You can still choose a photo from the gallery.',
    },
  },
  imageInput: {
    errorTitle: 'Error',
    errorMessage: 'Error occurred while selecting an image.',
    largeFileTitle: 'Large image',
    largeFileMessage: 'Selected image is too large. Size limit is {{sizeLimit}} MB',
  },
  fileInput: {
    addFileButtonText: 'Add file',
    addMoreFilesButtonText: 'Add another file',
    maxFilesButtonText: { one: 'You can add only {{limit}} file.', other: 'You can add only {{limit}} files.' },
    errorTitle: 'Error',
    errorMessage: 'Error occurred while selecting a file.',
    largeFileTitle: 'Large file',
    largeFileMessage: 'Selected file is too large. File size limit is {{sizeLimit}} MB',
  },
  accessibility: { remove: 'Remove' },
}
