/** Changing a password, or setting the first one. */
export const password = {
  passwordChange: {
    errorTitle: 'Error',
    successTitle: 'Success',
    changeSuccess: 'The password was changed successfully!',
    setSuccess: 'The password was set successfully!',
    setPasswordFailed: 'Unfortunately, an error occurred when setting the password.',
    oldPasswordWrong: 'Old password is not correct!',
    noEmptyFields: 'Please fill out all fields.',
    invalidPassword: 'New password must be at least 8 characters long.',
    passwordsNoMatch: 'The new passwords do not match',
    placeholderoldPW: 'Old password',
    placeholdernewPW: 'New password',
    placeholdernewPWRepeat: 'Repeat new password',
    screenTitle: '',
    setPasswordTitle: 'Set password',
    setPasswordDescription:
      'Your account is currently linked to {{loginProvider}}. A password can be set here so that you can also log in with your email and password in the future.',
    noPasswordMessage: 'You do not have a password, therefore you cannot change it.',
  },
}
