import { ProgressBar, Subtitle, Title, View } from '@app/kit'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { getContestStatus, isRedeemable, isStampCard } from '../rewardRules'
import { amountOf, requiredText, usedUpText } from '../rewardTexts'
import { PreviewImage, ReachedIcon, type RowProps } from './rowParts'

function statusText(bounty: Bounty): string {
  if (bounty.is_participating) return t('youAreParticipating')
  if (bounty.point_contest) {
    const text = isStampCard(bounty) ? 'contestsRequiredStampsText' : 'contestsRequiredPointsText'
    return t(`listBountiesView.${text}`, amountOf(bounty.needed_points))
  }
  return bounty.show_ranking && bounty.cr_rank ? t('listBountiesView.ranking', { rank: bounty.cr_rank }) : ''
}

/** A row for a contest, in the older design. */
export function OldContestRow(props: RowProps) {
  const { bounty, userAuthenticated, style } = props
  const text = userAuthenticated && statusText(bounty)
  const canJoin = ['participating', 'open'].includes(getContestStatus(bounty, userAuthenticated))
  return (
    <View styleName="horizontal v-center md-gutter">
      <PreviewImage {...props} />
      <View style={{ flex: 1, marginLeft: 15 }}>
        <Title>{bounty.name}</Title>
        {Boolean(text) && <Subtitle>{text}</Subtitle>}
      </View>
      {canJoin && <ReachedIcon color={style.featuredColor} />}
    </View>
  )
}

/** A row for a reward, in the older design. It shows the price, and an icon if the reward can be redeemed. */
export function OldRewardRow(props: RowProps) {
  const { bounty, userAuthenticated, progress, style } = props
  const statusName = bounty.required_status?.name
  const usedUp = usedUpText(bounty)
  return (
    <View styleName="horizontal v-center md-gutter">
      <PreviewImage {...props} />
      <View style={{ flex: 1, marginLeft: 15 }}>
        <Title>{bounty.name}</Title>
        {bounty.show_progress_bar && userAuthenticated && !usedUp && (
          <ProgressBar progress={progress} width={150} color={style.featuredColor} style={{ marginVertical: 6 }} />
        )}
        <Subtitle>{usedUp || requiredText(bounty)}</Subtitle>
        {Boolean(statusName) && <Subtitle>{t('listBountiesView.bountyStatusRequirementText', { statusName })}</Subtitle>}
      </View>
      {userAuthenticated && isRedeemable(bounty) && <ReachedIcon color={style.featuredColor} />}
    </View>
  )
}
