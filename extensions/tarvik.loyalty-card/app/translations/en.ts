export const en = {
  tapOnCardToFlipHint: 'Tap on the card in order to flip it',
  transferTokenErrorMessage: 'Error occurred while fetching your customer card. Please try again.',
  cardQCode: { errorMessage: 'Error. Please try again' },
  errorMessage: 'Unfortunately the customer card does not exist yet, please try again later',
}
