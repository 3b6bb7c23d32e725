import { bindStyle, PullToRefresh, Screen, Spinner, type StyleOf, View } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useLayoutEffect, useMemo, useState } from 'react'
import { LongPage } from 'tarvik.core-ui/app/lists/LongPage'
import { IconNode } from 'tarvik.vrelmont/app/navigation/headerNodes'
import { OfflineNotice } from 'tarvik.vrelmont/app/offline/OfflineNotice'
import { CardOfScreen, useCardPanel } from '../cardPanel/useCardPanel'
import { FriendInviteModal } from '../friends/FriendInviteModal'
import { ext } from '../names'
import { LazyVoucherBars } from '../rewards/voucher/LazyVoucherBars'
import { t } from '../texts'
import { useGrowingNumber } from '../useGrowingNumber'
import { HomeButton } from './CollectOption'
import { findSections, HomeSection } from './HomeSection'
import type { Home } from './homeSettings'
import { readScreenSettings } from './homeSettings'
import { useHomeResources } from './useHomeResources'
import { openAccountScreen, useCanShowCard, useLoyaltyHome } from './useLoyaltyHome'

type Look = StyleOf<'tarvik.loyalty.LoyaltyScreen'>

/** The classic home screen: the customer's points, ways to collect more, and rewards. */
export const LoyaltyScreen = bindStyle(ext('LoyaltyScreen'))<ScreenProps>(props => {
  const [screen] = useState(() => readScreenSettings(getRouteParams(props).shortcut?.settings))
  const [isInviting, setInviting] = useState(false)
  const resources = useHomeResources()
  const card = useCardPanel()
  const canShowCard = useCanShowCard()
  const inviteFriends = () => setInviting(true)
  const home = useLoyaltyHome({ screen, canShowCard, inviteFriends, showCard: card.show })
  const { features } = home

  useLayoutEffect(() => {
    const open = () => openAccountScreen(screen, features)
    props.navigation.setOptions({ headerRight: (item: object) => <AccountItem {...item} onPress={open} /> })
  }, [props.navigation, screen, features])

  return (
    <Screen testID="loyalty.screen">
      <LazyVoucherBars />
      {resources.hasFailed ? (
        <HomeFailure onRetry={resources.tryAgain} showCard={canShowCard ? card.show : undefined} />
      ) : resources.hasContent ? (
        <HomeContent home={home} isOnline={resources.isOnline} style={props.style} />
      ) : (
        <Spinner styleName="xl-gutter-top" />
      )}
      <FriendInviteModal visible={isInviting} onFinishPressed={() => setInviting(false)} />
      {canShowCard && <CardOfScreen onRef={card.onRef} />}
    </Screen>
  )
})

const AccountItem = (props: { onPress: () => void }) => (
  <IconNode
    {...props}
    iconName="user_profile"
    text=""
    accessibilityLabel={t('navigationBarItem.label')}
    iconRestProps={{ defaultIcon: 'user-profile' }}
  />
)

/** The first six sections fill a phone's window, so the others are rendered a moment later. */
const steps = { first: 6, more: 100 }

function HomeContent({ home, isOnline, style }: { home: Home; isOnline: boolean; style: Look }) {
  const { tintColor, colors, progressBackgroundColor } = style.refreshControl ?? {}
  const refreshControl = isOnline ? (
    <PullToRefresh
      refreshing={home.isRefreshing}
      tintColor={tintColor}
      colors={[colors]}
      progressBackgroundColor={progressBackgroundColor}
      onRefresh={home.refreshLoyaltyContent}
    />
  ) : undefined
  const { loyaltyComponentOrder } = home.features
  const order = useMemo(() => findSections(loyaltyComponentOrder), [loyaltyComponentOrder])
  const shown = useGrowingNumber(order.length, steps)
  return (
    <>
      <OfflineNotice />
      <LongPage testID="loyalty.scrollView" refreshControl={refreshControl}>
        {order.slice(0, shown).map(({ name = '', props = {} }, index) => {
          // The customer's card is the only section that works offline.
          if (!isOnline && name !== 'loyaltyCard') return null
          return <HomeSection key={`${name}${index}`} name={name} entryProps={props} home={home} />
        })}
      </LongPage>
    </>
  )
}

export default LoyaltyScreen

interface HomeFailureProps {
  onRetry: () => void
  /** Undefined if the customer has no card. */
  showCard?: () => void
}

/**
 * Shown if the data for the home screen couldn't be loaded. Still has a button for the customer's card, which they need at the
 * till.
 */
const HomeFailure = ({ onRetry, showCard }: HomeFailureProps) => (
  <>
    {showCard && (
      <View styleName="lg-gutter-top">
        <HomeButton
          testID="button.loyaltyCard"
          iconName="show_loyalty_card"
          defaultIcon="loyalty-card"
          text={t('showLoyaltyCardButtonText')}
          onPress={showCard}
        />
      </View>
    )}
    <LoadFailure testID="loyalty.error" onRetry={onRetry} />
  </>
)
