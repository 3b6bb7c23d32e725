import type { contests as english } from '../en/contests'

export const contests: typeof english = {
  contestDetailScreen: {
    contestsRequiredPointsText: {
      zero: 'Teilnahme ohne {{pointNamePlural}}',
      one: 'Teilnahme für {{amount}} {{pointNameSingular}}',
      other: 'Teilnahme für {{amount}} {{pointNamePlural}}',
    },
    contestsRequiredStampsText: {
      zero: 'Teilnahme ohne Stempel',
      one: 'Teilnahme für {{amount}} Stempel',
      other: 'Teilnahme für {{amount}} Stempel',
    },
    participateButtonText: 'Teilnehmen',
    ranking: 'Dein Rang: {{rank}}',
    rewardNotAvailable: 'Dieses Gewinnspiel ist nicht verfügbar.',
  },
  contestTitleAlertBox: 'Am Gewinnspiel teilnehmen?',
  contestTextAlertBox: 'Nimm für {{neededPoints}} {{pointNamePlural}} am Gewinnspiel teil',
  contestCancelAlertBox: 'Später',
  contestSubmitAlertBox: 'Jetzt teilnehmen',
  contestParticipateSuccessTitle: 'Gratulation',
  contestParticipateSuccessText: 'Du nimmst am Gewinnspiel teil',
  iOSContestDisclaimer: 'Hinweis: Apple ist weder Sponsor des Gewinnspiels noch daran beteiligt.',
}
