export const formal = {
  externalServiceErrorText: 'Dieser Service ist momentan nicht verfügbar. Versuchen Sie es später erneut.',
}
