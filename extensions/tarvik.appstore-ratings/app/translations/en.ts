export const en = {
  ratingsModal: {
    primaryTitle: 'Do you like the app?',
    primaryDescription: 'Your opinion is important to us!',
    declineButtonText: 'No',
    confirmButtonText: 'Yes',
    skipButtonText: 'Skip',
    secondaryTitle: 'We want to be better!',
    secondaryDescription: 'Give as your feedback to make app better.',
    feedbackPlaceholder: 'Your feedback',
    sendButtonText: 'Send',
  },
}
