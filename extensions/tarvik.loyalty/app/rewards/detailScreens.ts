// One file for all: they share much of their code, and whoever has opened a reward is about to redeem it.
export { default as SendPointsScreen } from '../friends/SendPointsScreen'
export { default as PromoCodeListScreen } from './codes/PromoCodeListScreen'
export { default as ContestDetailScreen } from './contests/ContestDetailScreen'
export { default as RewardDetailsScreen } from './details/RewardDetailsScreen'
export { deliverUnheard } from './redemption/deliver'
export { default as RedeemShippingRewardScreen } from './shipping/RedeemShippingRewardScreen'
export { default as RedeemInShopScreen } from './shop/RedeemInShopScreen'
export { VoucherBars } from './voucher/VoucherBars'
