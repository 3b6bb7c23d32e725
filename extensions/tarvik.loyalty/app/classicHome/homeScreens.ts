// Exports these screens from one module, so that they are loaded together: the classic and the configured home screen have most
// sections in common, and the screens that open from there use the same rows.
export { default as GenericScreen } from '../configuredScreens/GenericScreen'
export { default as GenericTabScreen } from '../configuredScreens/GenericTabScreen'
export { default as GenericListScreen } from '../configuredScreens/list/ConfiguredListScreen'
export { ActivityFeed, default as ActivityFeedScreen } from '../history/ActivityFeed'
export { ContestList } from '../rewards/lists/ContestList'
export { ContestListScreen } from '../rewards/lists/ContestListScreen'
export { RewardList } from '../rewards/lists/RewardList'
export { RewardListScreen } from '../rewards/lists/RewardListScreen'
export { RewardOrContestRow } from '../rewards/rows/RewardOrContestRow'
export { LoyaltyScreen } from './LoyaltyScreen'
