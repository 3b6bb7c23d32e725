export const en = {
  emailVerification: {
    verificationNeededTitle: 'Email verification needed',
    verificationNeededMessage:
      'In order to use this app feature, please verify your email address first. A verification mail will be sent to you now.',
    cancleButtonText: 'Cancle',
    sendButtonText: 'Send verification mail',
    verificationSentTitle: 'Verification mail sent',
    verificationSentMessage:
      'A verification mail was successfully sent to your email address ({{email}}). Please open the mail and click the link to verify your email address. After this is done, you can come back to the app and proceed as usual.',
    verificationErrorTitle: 'Error',
    verificationErrorMessage:
      'Unfortunately the verification mail could not be sent to your email address ({{email}}). Please try again later.',
  },
  vrelIntroSlider: {
    onboardingNextLabel: 'Next',
    onboardingSkipLabel: 'Skip',
    onboardingPreviousLabel: 'Back',
    onboardingDoneLabel: 'Ready to go',
  },
  termsComponent: {
    tosModalTitle: 'Terms and conditions',
    acceptTosButtonText: 'Participate',
    tosModalRejectText: 'Cancel',
    acceptTermsText: '<p>I hereby confirm that I have read the terms and conditions and I agree to them</p>',
    tosNotAcceptedText: 'Please accept the terms and conditions first',
  },
  genericFilter: {
    searchFilterPlaceholder: 'Search…',
    rangeFilterMinPlaceholder: 'min',
    rangeFilterMaxPlaceholder: 'max',
    confirmFilterButtonText: 'APPLY FILTER',
    resetFilterText: 'RESET',
  },
  genericSort: {
    title: 'Sorting',
    resetButtonText: 'Reset',
    orderFields: { ascendingLabel: 'Ascending', descendingLabel: 'Descending' },
  },
  copyToClipboard: { copiedText: 'Copied content' },
  fileDownload: {
    androidDownloadButton: 'Download',
    androidShareButton: 'Share',
    androidCancelButton: 'Cancel',
    successMessage: 'File downloaded',
    errorMessage: 'Download failed',
    permissionMissing: 'Download failed: No permission',
    fileShareTitle: 'Share file',
  },
  featureSlider: {
    notification: {
      title: 'Turn on push notifications',
      description: 'Get updated with our latest rewards and earn {{pointNamePlural}}.',
      buttonLabel: 'Turn On',
    },
    friendInviteCode: {
      title: 'Have you been invited by a friend?',
      description: "You can add your friend's referral code here!",
      buttonLabel: 'Enter Code',
    },
    signup: {
      title: 'Sign up now and secure your account',
      description: 'Sign up now to continue using your account when you change devices.',
      buttonLabel: 'Sign Up',
    },
    friendInvite: {
      title: 'Invite friends and get {{pointNamePlural}}',
      description: 'Tell your friends about our app and get {{pointNamePlural}} for each sign up!',
      buttonLabel: 'Invite',
    },
  },
  htmlToggle: { showMoreText: 'Show more', showLessText: 'Show less' },
  onlineAlert: {
    title: 'Info',
    message: 'The app is now online. Do you wanna switch into the online mode?',
    yesButtonLabel: 'Yes',
    noButtonLabel: 'No',
  },
  accessibility: {
    bannerSwiperLabel: 'Banner',
    backButtonLabel: 'Back',
    nextButtonLabel: 'Next',
    headerCloseButtonLabel: 'Close',
    clearButtonLabel: 'Clear the text',
    refreshButtonLabel: 'Refresh',
    playButtonLabel: 'Play',
    loadingLabel: 'Loading',
    shareButtonLabel: 'Share',
  },
  closeKeyboardText: 'Done',
  viewOnText: 'View on {{host}}',
  videoFailedMessage: 'This video can’t be played at the moment.',
}
