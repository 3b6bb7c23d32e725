import type { rewardLists as english } from '../en/rewardLists'

export const rewardLists: typeof english = {
  listBountiesView: {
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
    bountyStatusRequirementText: 'Status: {{statusName}}',
    participateContestButtonText: 'Teilnehmen',
    ranking: 'Dein Rang: {{rank}}',
    redeemBountyButtonText: 'Einlösen',
    redeemBountyPointsText: {
      zero: '{{pointNamePlural}}: {{amount}}',
      one: '{{pointNamePlural}}: {{amount}}',
      other: '{{pointNamePlural}}: {{amount}}',
    },
    redeemBountyStampsText: { zero: 'Stempel: {{amount}}', one: 'Stempel: {{amount}}', other: 'Stempel: {{amount}}' },
    redeemShopBountyPointsText: {
      zero: '{{shopName}} {{pointNamePlural}}: {{amount}}',
      one: '{{shopName}} {{pointNamePlural}}: {{amount}}',
      other: '{{shopName}} {{pointNamePlural}}: {{amount}}',
    },
    redeemShopBountyStampsText: {
      zero: '{{shopName}} Stempel: {{amount}}',
      one: '{{shopName}} Stempel: {{amount}}',
      other: '{{shopName}} Stempel: {{amount}}',
    },
    redeemableBountyPointsText: '{{pointNamePlural}}: {{amount}}',
    redeemableShopBountyPointsText: {
      zero: '{{shopName}} {{pointNamePlural}}: {{amount}}',
      one: '{{shopName}} {{pointNamePlural}}: {{amount}}',
      other: '{{shopName}} {{pointNamePlural}}: {{amount}}',
    },
    redeemableBountyStampsText: 'Stempel: {{amount}}',
    redeemableShopBountyStampsText: {
      zero: '{{shopName}} Stempel: {{amount}}',
      one: '{{shopName}} Stempel: {{amount}}',
      other: '{{shopName}} Stempel: {{amount}}',
    },
    redeemContestPointsText: '{{pointNamePlural}}: {{amount}}',
    redeemContestStampsText: 'Stempel: {{amount}}',
    redeemShopContestPointsText: '{{shopName}} {{pointNamePlural}}: {{amount}}',
  },
  sweepstakeComponent: {
    participateButtonText: 'Zum Gewinnspiel',
    alreadyParticpatingButtonText: 'Du nimmst schon teil',
    participationDeadlineText: 'Teilnahmeschluss: {{deadline}}',
    expiredButtonText: 'Abgelaufen',
    startSoon: 'Demnächst',
    cannotParticipateButtonText: 'Du kannst noch nicht teilnehmen',
  },
  requiredPointsTextInShopBounty: {
    zero: 'Ohne {{pointNamePlural}} einlösbar',
    one: '{{pointNamePlural}}: {{amount}}',
    other: '{{pointNamePlural}}: {{amount}}',
  },
  requiredStampsTextInShopBounty: { zero: 'Ohne Stempel einlösbar', one: 'Stempel: {{amount}}', other: 'Stempel: {{amount}}' },
  requiredPointsTextInShopBountyWithShop: {
    zero: 'Ohne {{shopName}} {{pointNamePlural}} einlösbar',
    one: '{{shopName}} {{pointNamePlural}}: {{amount}}',
    other: '{{shopName}} {{pointNamePlural}}: {{amount}}',
  },
  requiredStampsTextInShopBountyWithShop: {
    zero: 'Ohne {{shopName}} Stempel einlösbar',
    one: '{{shopName}} Stempel: {{amount}}',
    other: '{{shopName}} Stempel: {{amount}}',
  },
  youAreParticipating: 'Du nimmst teil!',
  bountyListScreen: {
    bountyCaption: 'Deine Prämien',
    noBountiesMessage: 'Im Moment gibt es keine Prämien',
    navbarFilterItemText: 'Filter',
  },
  contestListScreen: { contestCaption: 'Deine Gewinnspiele', noContestsMessage: 'Im Moment gibt es keine Gewinnspiele' },
}
