import { lazyPart } from '@app/framework'
import type { ImageRequireSource } from 'react-native'

/** What others show of the loyalty program; their code comes with the first screen that draws them. */
export const LoyaltyPoints = lazyPart<any>(async () => (await import('./points/LoyaltyPoints')).LoyaltyPoints)
export const ActivityFeed = lazyPart<any>(async () => (await import('./history/ActivityFeed')).ActivityFeed)
export const ListBountiesView = lazyPart<any>(async () => (await import('./rewards/rows/ListBountiesView')).ListBountiesView)
export const BountyList = lazyPart<any>(async () => (await import('./rewards/lists/BountyList')).BountyList)
export const ContestList = lazyPart<any>(async () => (await import('./rewards/lists/ContestList')).ContestList)
export const PointPoolImage = lazyPart<any>(async () => (await import('./points/PointPoolImage')).PointPoolImage)
export const FriendInviteButton = lazyPart<any>(async () => (await import('./friends/FriendInviteButton')).FriendInviteButton)

export const COPY_TO_CLIPBOARD_ICON: ImageRequireSource = require('./assets/images/copy-icon.png')
