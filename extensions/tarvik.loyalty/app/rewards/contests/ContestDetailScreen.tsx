import { platform } from '@app/device/platform'
import {
  bindStyle,
  Caption,
  Divider,
  EmptyStateView,
  getFontStyles,
  Screen,
  ScrollView,
  Spinner,
  Text,
  Title,
  View,
} from '@app/kit'
import { getPropsFromSettings, getVrelSettings } from '@app/settings/selectors'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import { goBack } from 'brivola.navigation/app/routing/container'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../../names'
import type { Bounty, Id } from '../../records'
import { t } from '../../texts'
import { RewardRequirements } from '../details/RewardConditions'
import { RewardImageSwiper } from '../details/RewardImageSwiper'
import { getRequirementsForContest } from '../details/requirements'
import { ShareRewardButton } from '../details/ShareRewardButton'
import { useFirstLook, useLoadedReward, useRewardLoad } from '../details/useReward'
import { RefreshRewards } from '../RefreshRewards'
import { canEnter, isAmongTheBest } from '../rewardRules'
import { useParticipation } from './useParticipation'

interface ContestParams {
  bountyId?: Id
  /** Reloads the list from which the contest was opened. */
  refetchData?: () => void
  isShareable?: boolean
}

/** Returns the screen's parameters. The client's settings for this screen override those from the route. */
function useContestParams(props: ScreenProps<ContestParams>): ContestParams {
  const isShareable = useSelector(state => getVrelSettings(state, 'loyalty')?.share_rewards?.enabled === true)
  const screenSettings = useSelector(state => getPropsFromSettings(state, 'contestDetailScreen'))
  return { isShareable, ...getRouteParams(props), ...screenSettings }
}

/** Shows a contest, with the button to take part. */
export const ContestDetailScreen = bindStyle(ext('ContestDetailScreen'))<ScreenProps<ContestParams>>(props => {
  const { style } = props
  const { bountyId, refetchData, isShareable } = useContestParams(props)
  const { found: contest, reload } = useLoadedReward(bountyId)
  useFirstLook(contest)
  useScreenTitle(contest?.name)
  if (!contest) return <MissingContest reload={reload} />

  const { fontFamily, fontWeight, ...title } = style.title ?? {}
  return (
    <Screen testID="screen.contestDetails">
      <ScrollView refreshControl={<RefreshRewards onRefresh={reload} />}>
        <RewardImageSwiper bounty={contest} />
        <Title
          accessibilityRole="header"
          styleName="h-center md-gutter"
          style={{ ...title, ...getFontStyles(fontFamily, fontWeight) }}
        >
          {contest.name}
        </Title>
        <Participation contest={contest} />
        <Divider styleName="line" />
        <Actions {...{ contest, refetchData, isShareable }} />
        {Boolean(contest.description) && <VrelHtml html={contest.description!} />}
        <Disclaimer />
      </ScrollView>
    </Screen>
  )
})

/** Shows whether the customer takes part in the contest. If they don't, lists what they need to enter it. */
function Participation({ contest }: { contest: Bounty }) {
  const relationship = useSelector(getCustomerRelationship)
  const participating = t('youAreParticipating')
  return (
    <>
      {contest.is_participating && (
        <Caption testID="contest.participating" styleName="h-center bold-font md-gutter-bottom">
          {participating}
        </Caption>
      )}
      {contest.highscore_contest && contest.show_ranking && (
        <View testID="contest.ranking" style={ranking}>
          <Caption>{t('contestDetailScreen.ranking', { rank: contest.cr_rank || '–' })}</Caption>
          <Caption>{isAmongTheBest(contest) ? `    -    ${participating}` : ''}</Caption>
        </View>
      )}
      {!contest.is_participating && <RewardRequirements requirements={getRequirementsForContest(contest, relationship)} />}
    </>
  )
}

const ranking = { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingHorizontal: 15, paddingBottom: 15 }
const spaced = { marginTop: 15 }

interface ActionsProps extends Pick<ContestParams, 'refetchData' | 'isShareable'> {
  contest: Bounty
}

function Actions({ contest, refetchData, isShareable }: ActionsProps) {
  const isHere = useIsHere()
  const { isBusy: isSending, participate } = useParticipation(contest, () => {
    if (typeof refetchData === 'function') refetchData()
    if (isHere()) goBack()
  })
  return (
    <>
      {canEnter(contest) && (
        <VrelButton
          testID="contest.participate"
          iconName="contest_participate"
          defaultIcon="add-to-cart"
          loading={isSending}
          viewStyle={spaced}
          onPress={participate}
        >
          {t('contestDetailScreen.participateButtonText')}
        </VrelButton>
      )}
      {isShareable && <ShareRewardButton rewardId={contest.id} viewStyle={spaced} />}
    </>
  )
}

/** Says that Apple has nothing to do with the contest. Apple requires this text in its app store. */
function Disclaimer() {
  const text = platform.os === 'ios' ? t('iOSContestDisclaimer') : ''
  return text ? <Text styleName="h-center md-gutter">{text}</Text> : null
}

function MissingContest({ reload }: { reload: () => void }) {
  const { isLoading, hasFailed } = useRewardLoad()
  if (isLoading) {
    return (
      <Screen>
        <Spinner styleName="xl-gutter-top" size="large" />
      </Screen>
    )
  }
  return (
    <Screen testID="screen.contestDetails">
      {hasFailed ? (
        <LoadFailure testID="contest.error" onRetry={reload} />
      ) : (
        <EmptyStateView icon="error" message={t('contestDetailScreen.rewardNotAvailable')} onRetry={reload} />
      )}
    </Screen>
  )
}

export default ContestDetailScreen
