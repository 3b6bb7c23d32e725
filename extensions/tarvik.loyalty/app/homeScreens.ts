// These screens are loaded together, because they share most of their code.

export { LoyaltyScreen } from './classicHome/LoyaltyScreen'
export { default as GenericScreen } from './configuredScreens/GenericScreen'
export { default as GenericTabScreen } from './configuredScreens/GenericTabScreen'
export { default as GenericListScreen } from './configuredScreens/list/ConfiguredListScreen'
export { ActivityFeed, default as ActivityFeedScreen } from './history/ActivityFeed'
export { ContestList } from './rewards/lists/ContestList'
export { ContestListScreen } from './rewards/lists/ContestListScreen'
export { RewardList } from './rewards/lists/RewardList'
export { RewardListScreen } from './rewards/lists/RewardListScreen'
export { RewardOrContestRow } from './rewards/rows/RewardOrContestRow'
