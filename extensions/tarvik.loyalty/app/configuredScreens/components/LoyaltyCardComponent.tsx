import type { TreeComponentProps } from '@app/framework'
import { useTreeDependencies } from '@app/framework'
import { Text } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { fetchUserProfile } from 'tarvik.auth/app/state/requests'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { getLoyaltyCard } from '../../cardPanel/loyaltyCard'
import { CardOfScreen, useCardPanel } from '../../cardPanel/useCardPanel'
import { CustomerFailure, isProfileMissing } from '../../points/CustomerFailure'
import { pointsDependency } from '../../state/performReload'
import { t } from '../../texts'
import { InScreenLayer } from '../ScreenLayer'

/** A button that opens the customer's card on top of the screen. */
export function LoyaltyCardComponent({ componentMounted, tryAgain, testID = 'loyaltyCardComponent' }: TreeComponentProps) {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const isMissing = useSelector(isProfileMissing)
  const definition = useSelector(state => getVrelSettings(state, 'loyalty-card')?.definition)
  const { show, onRef } = useCardPanel()
  const isOffered = Boolean(getLoyaltyCard() && definition)
  const isShown = Boolean(isOffered && user?.customer_id)

  const showsStatus = definition?.front?.background_images?.key === 'user_status'
  useTreeDependencies(
    componentMounted,
    // New customers may get the number for their card a little later.
    isOffered && user !== undefined && { name: 'fetchUserProfile', func: () => dispatch(fetchUserProfile()) },
    isShown && showsStatus && pointsDependency(dispatch),
  )

  const layer = useMemo(() => isShown && <CardOfScreen onRef={onRef} />, [isShown, onRef])
  // If the profile can't be loaded, shows an error. If nothing were shown, customers would think that they have no card.
  if (isOffered && isMissing) return <CustomerFailure tryAgain={tryAgain} />
  if (!isShown) return null
  return (
    <>
      <VrelButton testID={testID || undefined} defaultIcon="loyalty-card" iconName="show_loyalty_card" onPress={show}>
        <Text>{t('showLoyaltyCardButtonText')}</Text>
      </VrelButton>
      <InScreenLayer>{layer}</InScreenLayer>
    </>
  )
}
