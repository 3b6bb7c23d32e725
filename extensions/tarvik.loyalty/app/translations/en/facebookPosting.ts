/** Posting on Facebook for further points. */
export const facebookPosting = {
  facebookPostingTitle: {
    zero: 'Facebook Posting?',
    one: 'Additional {{pointNamePlural}}?',
    other: 'Additional {{pointNamePlural}}?',
  },
  facebookPostingText: {
    zero: 'Post on Facebook now.',
    one: 'Post on Facebook now and collect {{count}} additional {{pointNameSingular}}.',
    other: 'Post on Facebook now and collect {{count}} additional {{pointNamePlural}}.',
  },
  facebookPostingTextShop: {
    zero: 'Post your Check-In at {{shop}} on Facebook.',
    one: 'Post your Check-In at {{shop}} on Facebook and collect {{count}} additional {{pointNameSingular}}.',
    other: 'Post your Check-In at {{shop}} on Facebook and collect {{count}} additional {{pointNamePlural}}.',
  },
  doingFacebookPostingTitle: 'Posting on Facebook ...',
  doingFacebookPostingText: 'Please wait',
  sendFacebookPostButtonText: 'Post on Facebook',
  dontSendFacebookPostButtonText: 'Not now',
  facebookPostingDoneTitle: 'Congratulations',
  facebookPostingDoneText: {
    zero: 'The Facebook posting was succcessful!',
    one: 'You collected {{count}} additional {{pointNameSingular}}!',
    other: 'You collected {{count}} additional {{pointNamePlural}}!',
  },
  facebookPostingDoneTextShop: {
    zero: 'Your Check-In at {{shop}} has been posted on Facebook!',
    one: 'Your Check-In at {{shop}} has been posted on Facebook. You collected {{count}} additional {{pointNameSingular}}!',
    other: 'Your Check-In at {{shop}} has been posted on Facebook. You collected {{count}} additional {{pointNamePlural}}!',
  },
  continueAfterSuccessfullFacebookPosting: 'Done',
  unsuccessfullFacebookPostingAlertTitle: 'Info',
  unsuccessfullFacebookPostingAlertText: 'Unfortunately the Facebook Posting can not be done at the moment',
  facebookExtensionError: 'Facebook Extension not installed',
}
