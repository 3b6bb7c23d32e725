export const de = {
  noUrlErrorMessage: 'Aktuell ist leider keine gültige Website hinterlegt',
  noUrlErrorTitle: 'Hinweis',
  accessibility: { back: 'Vorherige Seite', forward: 'Nächste Seite', reload: 'Seite neu laden', share: 'Seite teilen' },
}
