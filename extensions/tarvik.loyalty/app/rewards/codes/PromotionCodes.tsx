import { bindStyle, Text, TouchableOpacity, View } from '@app/kit'
import { getAppSettings } from '@app/settings/selectors'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useSelector } from 'brivola.redux/app/state'
import dayjs from 'dayjs'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { isPromoCode } from '../rewardRules'
import type { PromoCodes } from './promoCodes'

interface PromotionCodesProps {
  activated?: PromoCodes
  onShowCodes: () => void
}

export const useHasPromotionCodes = (bounty: Bounty): boolean =>
  Boolean(useSelector(getAppSettings)?.show_promo_codes) && isPromoCode(bounty)

/** Shows a button for the reward's promo codes while they are valid, and a link to all promo codes of the customer. */
export const PromotionCodes = bindStyle(ext('BountyDetailsScreen'))<PromotionCodesProps>(props => {
  const { activated, onShowCodes, style } = props
  const isValid = activated?.expiration_date && dayjs(activated.expiration_date).isAfter(dayjs())
  return (
    <>
      {isValid && (
        <VrelButton testID="button.activatedPromoCode" viewStyle={{ marginTop: 10 }} onPress={onShowCodes}>
          <Text>{t('bountyDetailsScreen.promotionCodeButtonText')}</Text>
        </VrelButton>
      )}
      <TouchableOpacity
        testID="button.promotionCodes"
        accessibilityRole="button"
        styleName="md-gutter"
        style={{ alignItems: 'center' }}
        onPress={() => navigateTo(ext('PromoCodeListScreen'))}
      >
        <View style={style.underlineStyle}>
          <Text styleName="bold-font">{t('bountyDetailsScreen.promotionCodeText')}</Text>
        </View>
      </TouchableOpacity>
    </>
  )
})
