/*
 * Offers a button to the list of promotion codes when the app settings ask for it.
 */
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useSelector } from 'brivola.redux/app/state'
import { getAppSettings } from 'tarvik.auth/app/state/selectors'
import { ext } from '../../names'
import { t } from '../../texts'
import type { SectionProps } from '../types'
import { HomeButton } from './HomeButton'

export function PromotionCodesSection({ home }: SectionProps) {
  const isShown = Boolean(useSelector(getAppSettings)?.show_promo_codes)
  // Unlike the sections built on CollectOption, this one has no card variant, so any layout other
  // than 'button' hides it.
  if (!isShown || home.screen.collectPointsLayout !== 'button') return null
  return (
    <HomeButton
      testID="button.promotionCodes"
      iconName="promo_code_disclosure"
      defaultIcon="products"
      text={t('promotionCodeText')}
      onPress={() => navigateTo(ext('PromoCodeListScreen'))}
    />
  )
}
