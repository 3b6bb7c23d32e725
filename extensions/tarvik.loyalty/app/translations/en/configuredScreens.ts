/** Screens put together in the dashboard, and their widgets. */
export const configuredScreens = {
  genericScreen: { emptyStateDefaultMessage: 'There is no data to show at the moment' },
  genericListScreen: {
    dataNotAvailableText: 'There is no data to show at the moment',
    dataErrorText: 'Error occured while fetching data',
    filterWindowTitle: 'Filter',
    filterButtonText: 'Filter',
    sortButtonText: 'Sorting',
  },
  genericProfileComponent: {
    name: 'Hello {{first_name}}',
    message: 'You have ',
    points: '{{amount}} loyalty points!',
    deviceLogin: {
      name: 'Hello!',
      message: 'You have ',
      points: '{{amount}} loyalty points!',
      description: 'Register now to secure your {{pointNamePlural}}!',
      completeProfileText: 'Sign In / Sign Up',
    },
    accessibility: { openProfileButtonLabel: 'Open profile', setProfilePictureButtonLabel: 'Set profile picture' },
  },
  favouriteReward: {
    description: 'You are not yet saving for your desired reward',
    saveReward: 'Choose reward',
    openReward: 'OPEN REWARD',
    remainingPointsMessage: {
      zero: 'This reward can be redeemed',
      one: 'Collect {{count}} coin more',
      other: 'Collect {{count}} coins more',
    },
  },
  rewardsSlider: { title: 'Featured rewards' },
  totalRewards: {
    totalRewardsTitle: 'Your savings',
    durationText: 'Total time',
    errorText: 'An error occurred. Please try again later.',
  },
}
