export const formal = {
  ratingsTitle: 'Wie zufrieden sind Sie mit unserem Service?',
  ratingsText: {
    one: 'Geben Sie uns jetzt eine Bewertung und erhalten Sie {{points}} {{pointNameSingular}} dazu',
    other: 'Geben Sie uns jetzt eine Bewertung und erhalten Sie weitere {{points}} {{pointNamePlural}}',
  },
  feedbackPlacholderText: 'Optional: Ihr Feedback ...',
  missingRatingDialogText: 'Wählen Sie vorher eine Bewertung zwischen 1 und 5 Sterne',
  finishedRatingDialogText: 'Ihre Bewertung wurde gespeichert',
  maybeSentMessage: 'Vielleicht ist Ihre Bewertung trotzdem angekommen.',
  ratingsReferralTitle: 'Möchten Sie uns noch eine Bewertung auf Facebook oder Google geben?',
  ratingsReferralGoogleTitle: 'Möchten Sie uns noch eine Bewertung auf Google geben?',
  ratingsReferralFacebookTitle: 'Möchten Sie uns noch eine Bewertung auf Facebook geben?',
}
