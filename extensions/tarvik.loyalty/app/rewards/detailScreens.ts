// One lazily loaded file for all these screens: they share much of their code, and customers who open a reward often redeem it
// next.
export { default as SendPointsScreen } from '../friends/SendPointsScreen'
export { default as PromoCodeListScreen } from './codes/PromoCodeListScreen'
export { default as ContestDetailScreen } from './contests/ContestDetailScreen'
export { default as RewardDetailsScreen } from './details/RewardDetailsScreen'
export { settleLostRedemptions } from './redemption/deliver'
export { default as RedeemShippingRewardScreen } from './shipping/RedeemShippingRewardScreen'
export { default as RedeemInShopScreen } from './shop/RedeemInShopScreen'
export { VoucherBars } from './voucher/VoucherBars'
export { giveVouchers } from './voucher/vouchers'
