import { lazyPart } from '@app/framework'
import type { ImageRequireSource } from 'react-native'

const home = () => import('./home/homeScreens')

/** What others show of the loyalty program; their code comes with the first screen that draws them. */
export const LoyaltyPoints = lazyPart<any>(async () => (await import('./points/LoyaltyPoints')).LoyaltyPoints)
export const ActivityFeed = lazyPart<any>(async () => (await home()).ActivityFeed)
export const ListBountiesView = lazyPart<any>(async () => (await home()).ListBountiesView)
export const BountyList = lazyPart<any>(async () => (await home()).BountyList)
export const ContestList = lazyPart<any>(async () => (await home()).ContestList)
export const PointPoolImage = lazyPart<any>(async () => (await import('./points/PointPoolImage')).PointPoolImage)
export const FriendInviteButton = lazyPart<any>(async () => (await import('./friends/FriendInviteButton')).FriendInviteButton)

export const COPY_TO_CLIPBOARD_ICON: ImageRequireSource = require('./assets/images/copy-icon.png')
