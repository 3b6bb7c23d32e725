export const formal = {
  ratingsModal: {
    primaryTitle: 'Gefällt Ihnen die App?',
    primaryDescription: 'Ihre Meinung ist uns wichtig!',
    secondaryDescription: 'Geben Sie uns Feedback und helfen Sie uns, die App zu verbessern.',
    feedbackPlaceholder: 'Ihr Feedback',
  },
}
