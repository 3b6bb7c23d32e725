import { bindStyle, EmptyStateView, Screen, Spinner } from '@app/kit'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { getPropsFromSettings, getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { useBusy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import { LoadFailure } from '../../loadFailure/LoadFailure'
import { ext } from '../../names'
import type { Bounty, Id, LocationIdentifier, PromoCodeRecord } from '../../records'
import { t } from '../../texts'
import { PromoModal } from '../codes/PromoModal'
import type { RewardActions } from './ActionButton'
import { finishReward, leaveReward } from './finishReward'
import { RewardBody } from './RewardBody'
import { useActivation } from './useActivation'
import { useFavourite } from './useFavourite'
import { useRedemption } from './useRedemption'
import { useReward, useRewardLoad } from './useReward'

interface BountyDetailsScreenProps {
  navigation: any
  route?: { params?: object }
  style?: any
}

/** The client may set each of them for this screen alone. */
function useScreenProps() {
  const loyalty = useSelector(state => getVrelSettings(state, 'loyalty')) ?? {}
  const own = useSelector(state => getPropsFromSettings(state, 'bountyDetailsScreen')) ?? {}
  return {
    hasFooter: Boolean(own.useStickyFooterLayout ?? loyalty.bounty_details_sticky_footer_layout),
    hasFavourites: Boolean(own.favouriteRewardsEnabled ?? loyalty.favourite_rewards),
    isImmediate: Boolean(own.shouldSkipInShopRedeemScreen ?? loyalty.skip_redeem_in_shop_bounty_screen),
    isShareable: Boolean(own.isShareable ?? loyalty.share_rewards?.enabled),
  }
}

/** One reward, and what the customer can do with it. */
export const BountyDetailsScreen = bindStyle(ext('BountyDetailsScreen'))((props: BountyDetailsScreenProps) => {
  const { bountyId } = getRouteParams<{ bountyId?: Id }>(props)
  const { hasFooter, hasFavourites, isImmediate, isShareable } = useScreenProps()
  const { reward, activated, reload } = useReward(bountyId)
  const [newCodes, setNewCodes] = useState<PromoCodeRecord>()
  const [isShowingCodes, setShowingCodes] = useState(false)
  const event = useRef<LocationIdentifier>({})
  const finish = () => finishReward(props.navigation, event.current)

  const busy = useBusy(`reward:${bountyId}`)
  const favourite = useFavourite(bountyId, hasFavourites, busy)
  const onCodes = (codes: PromoCodeRecord) => {
    event.current = { activated_bounty_id: codes.id ?? '' }
    setNewCodes(codes)
  }
  const activate = useActivation({ busy, onCodes, onFinish: () => leaveReward(props.navigation) })
  const onAnswer = (answered: LocationIdentifier) => {
    event.current = answered
  }
  // A code that has been paid for is shown at once.
  const showReceived = (received?: PromoCodeRecord) => (received?.fetched_promo_codes?.length ? setNewCodes(received) : finish())
  const redeem = useRedemption({ busy, isImmediate, onAnswer, onFinish: showReceived })
  // What has been used up may be gone from the lists before the customer has read what came of it.
  const [used, setUsed] = useState<Bounty>()
  const keepingInView = (use: (reward: Bounty) => void) => (reward: Bounty) => {
    setUsed(reward)
    use(reward)
  }
  const actions: RewardActions = {
    ...favourite,
    isBusy: busy.isBusy,
    hasFavourites,
    // Vouchers come with the redemption in a shop, which is still being built.
    hasActiveVoucher: false,
    showVoucher: () => undefined,
    redeem: keepingInView(redeem),
    activate: keepingInView(activate),
    reload,
  }
  const shown = reward ?? used
  if (!shown) return <MissingReward reload={reload} />
  return (
    <Screen testID="reward.screen">
      {newCodes && <PromoModal fetchedBounty={newCodes} onFinishPressed={finish} />}
      {isShowingCodes && activated && <PromoModal fetchedBounty={activated} onFinishPressed={() => setShowingCodes(false)} />}
      <RewardBody
        {...{ actions, activated, isShareable, hasFooter }}
        reward={shown}
        onShowCodes={() => setShowingCodes(true)}
        style={props.style}
      />
    </Screen>
  )
})

function MissingReward({ reload }: { reload: () => void }) {
  const { isLoading, hasFailed } = useRewardLoad()
  if (isLoading) {
    return (
      <Screen>
        <Spinner styleName="xl-gutter-top" size="large" />
      </Screen>
    )
  }
  return (
    <Screen>
      {hasFailed ? (
        <LoadFailure testID="reward.error" onRetry={reload} />
      ) : (
        <EmptyStateView testID="reward.missing" icon="error" message={t('bountyDetailsScreen.rewardNotAvailable')} />
      )}
    </Screen>
  )
}

export default BountyDetailsScreen
