/** Taking part in a contest. */
export const contests = {
  contestDetailScreen: {
    contestsRequiredPointsText: {
      zero: 'You can participate without {{pointNamePlural}}',
      one: 'You can participate with {{amount}} {{pointNameSingular}}',
      other: 'You can participate with {{amount}} {{pointNamePlural}}',
    },
    contestsRequiredStampsText: {
      zero: 'You can participate without stamps',
      one: 'You can participate with {{amount}} stamps',
      other: 'You can participate with {{amount}} stamps',
    },
    participateButtonText: 'Participate',
    ranking: 'Your rank: {{rank}}',
    rewardNotAvailable: 'This contest is not available.',
  },
  contestTitleAlertBox: 'Join contest?',
  contestTextAlertBox: 'Take part in the contest for {{neededPoints}} {{pointNamePlural}}',
  contestCancelAlertBox: 'Later',
  contestSubmitAlertBox: 'Join now',
  contestParticipateSuccessTitle: 'Congratulations',
  contestParticipateSuccessText: 'You have successfully participated in the contest',
  iOSContestDisclaimer: 'Attention: Apple is neither a sponsor nor involved in the sweepstake.',
}
