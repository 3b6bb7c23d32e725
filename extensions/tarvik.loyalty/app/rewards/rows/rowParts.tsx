import { ProgressBar, type StyleOf, Text, textGrowth, View } from '@app/kit'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import type { Bounty } from '../../records'
import { RewardPicture } from '../RewardPicture'
import { getRewardPreviewImage } from '../rewardRules'

type Look = StyleOf<'tarvik.loyalty.ListBountiesView'>

export interface RowProps {
  bounty: Bounty
  userAuthenticated: boolean
  /** The customer's progress towards the reward. At 1 or above, they have enough points. */
  progress: number
  showBountyShopInList: boolean
  /** Changes the size of the pictures in the list. */
  bountyPreviewImage?: { style?: object } | null
  redeemButtonPosition: string
  style: Look
}

const picture = { width: 65, height: 65, borderRadius: 8 }

export const PreviewImage = ({ bounty, bountyPreviewImage }: Pick<RowProps, 'bounty' | 'bountyPreviewImage'>) => (
  <RewardPicture image={getRewardPreviewImage(bounty)} style={{ ...picture, ...bountyPreviewImage?.style }} />
)

export function RowProgress({ progress, style }: Pick<RowProps, 'progress' | 'style'>) {
  return (
    <View style={{ marginTop: 8, alignSelf: 'stretch' }}>
      <ProgressBar
        progress={progress}
        height={8}
        color={progress >= 1 ? style.completeProgressBarColor : style.incompleteProgressBarColor}
        unfilledColor={style.halfcompleteProgressBarColor}
        borderColor={style.progressBarBorderColor}
      />
    </View>
  )
}

/** Says what happens when the row is pressed, such as "redeem". This isn't a button, because the whole row is one. */
export const ActionLabel = ({ text, style }: { text: string; style: Look }) => (
  <View style={style.underlineStyle}>
    <Text style={style.awardsRedeemTextStyle}>{text}</Text>
  </View>
)

/** A name with an action beside it. With large letters, the action moves below the name: see `textWidth`. */
export const besideAction = { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' } as const

/** Returns the minimum width of a text beside a picture or an action. It grows with the letters, so that words don't break. */
export const textWidth = (): `${number}%` => `${Math.min(100, 45 * textGrowth())}%`

export const ReachedIcon = ({ color }: { color: string }) => (
  <View styleName="md-gutter-left">
    <VrelIcon iconName="can_redeem_bounty" defaultIcon="like" color={color} />
  </View>
)
