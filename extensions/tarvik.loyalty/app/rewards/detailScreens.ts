// One file for all: they share much of their code, and whoever has opened a reward is about to redeem it.
export { default as PromoCodeListScreen } from './codes/PromoCodeListScreen'
export { default as ContestDetailScreen } from './contests/ContestDetailScreen'
export { default as BountyDetailsScreen } from './details/BountyDetailsScreen'
export { settleRedemptions } from './redemption/settleRedemptions'
export { default as RedeemShippingRewardScreen } from './shipping/RedeemShippingRewardScreen'
export { default as RedeemInShopBountyScreen } from './shop/RedeemInShopBountyScreen'
export { RunningVouchers } from './voucher/RunningVouchers'
