export const de = {
  ratingsModal: {
    primaryTitle: 'Gefällt dir die App?',
    primaryDescription: 'Deine Meinung ist uns wichtig!',
    declineButtonText: 'Nein',
    confirmButtonText: 'Ja',
    skipButtonText: 'Überspringen',
    secondaryTitle: 'Wir wollen besser werden!',
    secondaryDescription: 'Gib uns Feedback und hilf uns, die App zu verbessern.',
    feedbackPlaceholder: 'Dein Feedback',
    sendButtonText: 'Senden',
  },
}
