import { lazyPart } from '@app/framework'
import type { ImageRequireSource } from 'react-native'

const home = () => import('./homeScreens')

/** Components that other extensions use on their screens. Their code is loaded when one of them is first rendered. */
export const LoyaltyPoints = lazyPart(async () => (await import('tarvik.vrelmont/app/points/LoyaltyPoints')).LoyaltyPoints)
export const ActivityFeed = lazyPart(async () => (await home()).ActivityFeed)
export const RewardOrContestRow = lazyPart(async () => (await home()).RewardOrContestRow)
export const RewardList = lazyPart(async () => (await home()).RewardList)
export const ContestList = lazyPart(async () => (await home()).ContestList)
export const PointPoolImage = lazyPart(async () => (await import('./stamps/PointPoolImage')).PointPoolImage)
export const FriendInviteButton = lazyPart(async () => (await import('./friends/FriendInviteButton')).FriendInviteButton)

export const COPY_TO_CLIPBOARD_ICON: ImageRequireSource = require('./assets/images/copy-icon.png')
