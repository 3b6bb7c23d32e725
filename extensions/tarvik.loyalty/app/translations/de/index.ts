import type { en } from '../en'
import { account } from './account'
import { configuredScreens } from './configuredScreens'
import { congratulations } from './congratulations'
import { contests } from './contests'
import { editProfile } from './editProfile'
import { facebookPosting } from './facebookPosting'
import { home } from './home'
import { instagramPosting } from './instagramPosting'
import { inviteFriends } from './inviteFriends'
import { password } from './password'
import { points } from './points'
import { promoCodes } from './promoCodes'
import { redeemCode } from './redeemCode'
import { redeemReward } from './redeemReward'
import { rewardDetails } from './rewardDetails'
import { rewardLists } from './rewardLists'
import { sendPoints } from './sendPoints'
import { staffButton } from './staffButton'
import { stampPass } from './stampPass'

export const de: typeof en = {
  ...points,
  ...congratulations,
  ...facebookPosting,
  ...redeemCode,
  ...home,
  ...rewardDetails,
  ...rewardLists,
  ...contests,
  ...redeemReward,
  ...promoCodes,
  ...stampPass,
  ...inviteFriends,
  ...sendPoints,
  ...account,
  ...editProfile,
  ...password,
  ...configuredScreens,
  ...instagramPosting,
  ...staffButton,
}
