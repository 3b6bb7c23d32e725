import { Text, View } from '@app/kit'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import type { ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { getContestDetailScreen } from 'tarvik.vrelmont/app/links/registry'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { getPointsRequirement } from '../../rewards/details/requirements'
import {
  getContestStatus,
  getNeededPoints,
  getRewardPreviewImage,
  getRewardProgress,
  isRedeemable,
} from '../../rewards/rewardRules'
import {
  contestPointsText,
  getRewardRedeemAmountMessage,
  getRewardReedemableAmountMessage,
  getValidUntilText,
  usedUpText,
} from '../../rewards/rewardTexts'
import { t } from '../../texts'

/** The texts and picture of a reward's card. */
interface CardItemProps {
  title?: string
  subtitle?: ReactNode
  chipText?: string
  /** Label of the button next to the title. Only cards in a list have that button. */
  ctaButton?: string
  imageSource?: ImageSourcePropType
  progress?: number
  progressLabel?: string
  /** Undefined if the reward's data don't mention it. The card then uses its own default. */
  showProgressBar?: boolean
  validUntil?: string
}

const fallback: ImageSourcePropType = require('../../assets/images/image-fallback.png')

function pictureOf(bounty: Bounty): ImageSourcePropType {
  const uri = getRewardPreviewImage(bounty)
  return uri ? { uri } : fallback
}

const costsPoints = ({ needed_points: needed }: Bounty) => (needed ?? 0) > 0

/** Returns the props for a reward's card. Customers who aren't signed in see neither price nor progress. */
export function mapRewardToCardItemProps(bounty: Bounty, isSignedIn: boolean, showsShopName = true): CardItemProps {
  if (bounty.contest) return mapSweepstakeToCardItemProps(bounty, isSignedIn)
  const { name: title, shop, show_progress_bar: hasBar } = bounty
  const canRedeem = isRedeemable(bounty)
  if (!isSignedIn) {
    return { title, showProgressBar: false, subtitle: (!canRedeem && showsShopName && shop?.name) || '' }
  }
  const action = canRedeem ? t('listBountiesView.redeemBountyButtonText') : ''
  const usedUp = usedUpText(bounty)
  const amount = canRedeem ? getRewardReedemableAmountMessage : getRewardRedeemAmountMessage
  return {
    title,
    subtitle: usedUp || (getNeededPoints(bounty) ? amount(bounty) : ''),
    chipText: action,
    ctaButton: action || undefined,
    imageSource: pictureOf(bounty),
    progress: getRewardProgress(bounty),
    progressLabel: getPointsRequirement(bounty),
    showProgressBar: usedUp ? false : hasBar == null ? undefined : hasBar && costsPoints(bounty),
    validUntil: getValidUntilText(bounty),
  }
}

function contestSubtitle(contest: Bounty, isSignedIn: boolean): ReactNode {
  switch (getContestStatus(contest, isSignedIn)) {
    case 'participating':
      return t('youAreParticipating')
    case 'open':
      return t('listBountiesView.participateContestButtonText')
    case 'collecting':
      return (
        <View styleName="horizontal md-gutter-right">
          <Text styleName="bold-font">{contestPointsText(contest)}</Text>
          <Text>{`/${formatNumberWithLocale(contest.needed_points)}`}</Text>
        </View>
      )
    case 'ranked':
      return t('listBountiesView.ranking', { rank: contest.cr_rank })
    default:
      return undefined
  }
}

export function mapSweepstakeToCardItemProps(contest: Bounty, isSignedIn: boolean): CardItemProps {
  const { name: title, show_progress_bar: hasBar, is_participating } = contest
  const canHaveBar = isSignedIn && !is_participating && costsPoints(contest)
  return {
    title,
    subtitle: contestSubtitle(contest, isSignedIn),
    imageSource: pictureOf(contest),
    progress: isSignedIn ? getRewardProgress(contest) : undefined,
    progressLabel: getPointsRequirement(contest),
    showProgressBar: canHaveBar && hasBar == null ? undefined : canHaveBar && hasBar,
  }
}

/** Opens the page of a reward or contest. `refetchData` is called when the customer has entered the contest. */
export function navigateToRewardDetailScreen({ id: bountyId, name: title, contest }: Bounty, refetchData?: () => void): void {
  if (contest) navigateTo(getContestDetailScreen(), { bountyId, title, refetchData })
  else navigateTo(ext('BountyDetailsScreen'), { bountyId, title })
}
