/*
 * Offers a button that opens the purchase screen of the tarvik.stripe extension. Without that
 * extension the section renders nothing, so the button never leads to a screen that is not there.
 */
import { hasExtension } from '@app/framework'
import { NavigationStacks } from 'brivola.navigation/app/stacks/NavigationStacks'
import { NAV_APP_SCREENS_STACK } from 'tarvik.auth/app/constants'
import { t } from '../../texts'
import { HomeButton } from './HomeButton'

const open = () => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, {}, 'tarvik.stripe.PurchasePointsScreen')

export const BuyPointsSection = () =>
  hasExtension('tarvik.stripe') ? (
    <HomeButton testID="button.buyPoints" text={t('loyaltyScreen.stripePaymentButtonText')} onPress={open} />
  ) : null
