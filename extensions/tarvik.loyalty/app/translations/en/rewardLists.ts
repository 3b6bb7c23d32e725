/** Rows and lists of rewards and contests. */
export const rewardLists = {
  listBountiesView: {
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
    bountyStatusRequirementText: 'Status: {{statusName}}',
    participateContestButtonText: 'PARTICIPATE',
    ranking: 'Your rank: {{rank}}',
    redeemBountyButtonText: 'REDEEM',
    redeemBountyPointsText: {
      zero: '{{pointNamePlural}}: {{amount}}',
      one: '{{pointNamePlural}}: {{amount}}',
      other: '{{pointNamePlural}}: {{amount}}',
    },
    redeemBountyStampsText: { zero: 'Stamps: {{amount}}', one: 'Stamps: {{amount}}', other: 'Stamps: {{amount}}' },
    redeemShopBountyPointsText: {
      zero: '{{shopName}} {{pointNamePlural}}: {{amount}}',
      one: '{{shopName}} {{pointNamePlural}}: {{amount}}',
      other: '{{shopName}} {{pointNamePlural}}: {{amount}}',
    },
    redeemShopBountyStampsText: {
      zero: '{{shopName}} Stamps: {{amount}}',
      one: '{{shopName}} Stamps: {{amount}}',
      other: '{{shopName}} Stamps: {{amount}}',
    },
    redeemableBountyPointsText: '{{pointNamePlural}}: {{amount}}',
    redeemableShopBountyPointsText: {
      zero: '{{shopName}} {{pointNamePlural}}: {{amount}}',
      one: '{{shopName}} {{pointNamePlural}}: {{amount}}',
      other: '{{shopName}} {{pointNamePlural}}: {{amount}}',
    },
    redeemableBountyStampsText: 'Stamps: {{amount}}',
    redeemableShopBountyStampsText: {
      zero: '{{shopName}} Stamps: {{amount}}',
      one: '{{shopName}} Stamps: {{amount}}',
      other: '{{shopName}} Stamps: {{amount}}',
    },
    redeemContestPointsText: '{{pointNamePlural}}: {{amount}}',
    redeemContestStampsText: 'Stamps: {{amount}}',
    redeemShopContestPointsText: '{{shopName}} {{pointNamePlural}}: {{amount}}',
  },
  sweepstakeComponent: {
    participateButtonText: 'To the contest',
    alreadyParticpatingButtonText: 'You are already participating',
    participationDeadlineText: 'Deadline: {{deadline}}',
    expiredButtonText: 'Expired',
    startSoon: 'Soon',
    cannotParticipateButtonText: 'You can not yet participate',
  },
  requiredPointsTextInShopBounty: {
    zero: 'Redeemable without {{pointNamePlural}}',
    one: '{{pointNamePlural}}: {{amount}}',
    other: '{{pointNamePlural}}: {{amount}}',
  },
  requiredStampsTextInShopBounty: { zero: 'Redeemable without stamps', one: 'Stamps: {{amount}}', other: 'Stamps: {{amount}}' },
  requiredPointsTextInShopBountyWithShop: {
    zero: 'Redeemable without {{shopName}} {{pointNamePlural}}',
    one: '{{shopName}} {{pointNamePlural}}: {{amount}}',
    other: '{{shopName}} {{pointNamePlural}}: {{amount}}',
  },
  requiredStampsTextInShopBountyWithShop: {
    zero: 'Redeemable without {{shopName}} stamps',
    one: '{{shopName}} Stamps: {{amount}}',
    other: '{{shopName}} Stamps: {{amount}}',
  },
  youAreParticipating: 'You are participating!',
  bountyListScreen: {
    bountyCaption: 'YOUR REWARDS',
    noBountiesMessage: 'There are no rewards available at the moment',
    navbarFilterItemText: 'Filter',
  },
  contestListScreen: { contestCaption: 'YOUR CONTESTS', noContestsMessage: 'There are no contests available at the moment' },
}
