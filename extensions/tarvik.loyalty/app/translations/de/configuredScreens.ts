import type { configuredScreens as english } from '../en/configuredScreens'

export const configuredScreens: typeof english = {
  genericScreen: { emptyStateDefaultMessage: 'Im Moment gibt es hier nichts zu sehen' },
  genericListScreen: {
    dataNotAvailableText: 'Im Moment gibt es hier nichts zu sehen',
    dataErrorText: 'Die Daten konnten nicht geladen werden',
    filterWindowTitle: 'Filter',
    filterButtonText: 'Filter',
    sortButtonText: 'Sortierung',
  },
  genericProfileComponent: {
    name: 'Hallo {{first_name}}',
    message: 'Du hast ',
    points: '{{amount}} {{pointNamePlural}}!',
    deviceLogin: {
      name: 'Hallo!',
      message: 'Du hast ',
      points: '{{amount}} {{pointNamePlural}}!',
      description: 'Registriere dich jetzt und sichere deine {{pointNamePlural}}!',
      completeProfileText: 'Anmelden / Registrieren',
    },
    accessibility: { openProfileButtonLabel: 'Profil öffnen', setProfilePictureButtonLabel: 'Profilbild festlegen' },
  },
  favouriteReward: {
    description: 'Du sparst noch nicht auf deine Wunschprämie',
    saveReward: 'Prämie wählen',
    openReward: 'Prämie öffnen',
    remainingPointsMessage: {
      zero: 'Diese Prämie kannst du einlösen',
      one: 'Sammle noch {{count}} {{pointNameSingular}}',
      other: 'Sammle noch {{count}} {{pointNamePlural}}',
    },
  },
  rewardsSlider: { title: 'Empfohlene Prämien' },
  totalRewards: {
    totalRewardsTitle: 'Deine Ersparnis',
    durationText: 'Gesamter Zeitraum',
    errorText: 'Es ist ein Fehler aufgetreten. Bitte versuche es später noch einmal.',
  },
}
