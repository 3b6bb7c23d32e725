export const de = {
  ratingsTitle: 'Wie zufrieden bist du mit unserem Service?',
  ratingsText: {
    one: 'Gib uns jetzt eine Bewertung und erhalte {{points}} {{pointNameSingular}} dazu',
    other: 'Gib uns jetzt eine Bewertung und erhalte weitere {{points}} {{pointNamePlural}}',
  },
  feedbackPlacholderText: 'Optional: Dein Feedback ...',
  sendRatingButtonText: 'Bewertung abgeben',
  sendRatingLaterText: 'Später',
  hintDialogTitle: 'Hinweis',
  missingRatingDialogText: 'Wähle vorher eine Bewertung zwischen 1 und 5 Sterne',
  finishedRatingDialogTitle: 'Danke!',
  finishedRatingDialogText: 'Deine Bewertung wurde gespeichert',
  maybeSentMessage: 'Vielleicht ist deine Bewertung trotzdem angekommen.',
  ratingScalePlaceholderText: 'Hier Bewertung auswählen ...',
  ratingsReferralTitle: 'Möchtest du uns noch eine Bewertung auf Facebook oder Google geben?',
  ratingsReferralGoogleTitle: 'Möchtest du uns noch eine Bewertung auf Google geben?',
  ratingsReferralFacebookTitle: 'Möchtest du uns noch eine Bewertung auf Facebook geben?',
  sendRatingReferralFacebookButtonText: 'Auf Facebook bewerten',
  sendRatingReferralGoogleButtonText: 'Auf Google bewerten',
  sendRatingReferralLaterText: 'Später',
  /** Screen readers read this label for each star. */
  starLabel: { one: '{{count}} Stern', other: '{{count}} Sterne' },
}
