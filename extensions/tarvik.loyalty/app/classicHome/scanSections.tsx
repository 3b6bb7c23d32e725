import { hasExtension } from '@app/framework'
import { Button, bindStyle, Text, TextInput, View, withAlpha } from '@app/kit'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch } from 'brivola.redux/app/state'
import { QR_CODE_SCAN_ICON } from 'tarvik.core-ui/app/pictures/packaged'
import { ext } from '../names'
import { openScannedLink } from '../scanning/openScannedLink'
import { t } from '../texts'
import { CollectOption, HomeButton, useHomeWidth } from './CollectOption'
import type { SectionProps } from './homeSettings'

const MAX_LENGTH = 15
const row = { alignSelf: 'center', flexDirection: 'row', marginBottom: 8 }

export const CouponField = bindStyle(ext('LoyaltyScreen'))<SectionProps>(({ home, style }) => {
  const width = useHomeWidth(home)
  const { couponEnabled, manualCodeEntry } = home.features
  if (!couponEnabled || !manualCodeEntry || home.screen.collectPointsLayout !== 'button') return null
  const { textInputTextColor: color, textInputHeight: height, textInputStyle, redeemCouponButtonStyle } = style
  return (
    <View style={{ ...row, width }}>
      <TextInput
        kind="coupon"
        testID="loyalty.input.couponCode"
        accessibilityLabel={t('couponTextInputPlaceholder')}
        value={home.coupon}
        maxLength={MAX_LENGTH}
        placeholder={t('couponTextInputPlaceholder')}
        placeholderTextColor={withAlpha(color, 0.5)}
        selectionColor={color}
        onChangeText={home.setCoupon}
        onSubmitEditing={home.redeemCoupon}
        style={{ borderWidth: 2, ...textInputStyle, height, paddingHorizontal: 15, minWidth: 0 }}
      />
      <Button
        testID="loyalty.input.redeemButton"
        styleName="general"
        accessibilityState={{ busy: home.animatingCouponButton }}
        style={{ ...redeemCouponButtonStyle, height, margin: 0 }}
        onPress={home.redeemCoupon}
      >
        <Text numberOfLines={1}>{t('redeemCouponButtonText')}</Text>
      </Button>
    </View>
  )
})

export function CouponScanSection({ home }: SectionProps) {
  const isButton = home.screen.collectPointsLayout === 'button'
  if (!home.features.showCouponButton || !isButton || !hasExtension('tarvik.camera')) return null
  return (
    <HomeButton
      testID="button.couponScan"
      iconName="coupon-scan"
      defaultIcon="take-a-photo"
      text={t('couponScanButtonText')}
      loading={home.animatingCouponButton}
      onPress={() => home.openInvoiceRksvScanScreen('coupon')}
    />
  )
}

export function ReceiptScanSection({ home }: SectionProps) {
  const { serverOrder, showReceiptButton } = home.features
  if (!hasExtension('tarvik.camera') || !(serverOrder || showReceiptButton)) return null
  return (
    <CollectOption
      home={home}
      testID="button.invoiceRksvScan"
      iconName="invoice_rksv_scan"
      defaultIcon="take-a-photo"
      iconPath={QR_CODE_SCAN_ICON as number}
      text={t('invoiceRksvScanButtonText')}
      title={t('invoiceRksvScanCardSectionTitle')}
      description={t('invoiceRksvScanCardSectionDescription')}
      action={t('invoiceRksvScanCardSectionAction')}
      onPress={() => home.openInvoiceRksvScanScreen()}
    />
  )
}

export function LinkScanSection({ home, entryProps }: SectionProps) {
  const dispatch = useDispatch()
  const width = useHomeWidth(home)
  const { qrCodeLinkScanEnabled, qrCodeLinkWhiteList: whitelist } = home.features
  if (!qrCodeLinkScanEnabled || !whitelist?.length) return null
  const scan = () =>
    navigateTo(ext('QRCodeLinkScanScreen'), {
      linkRegex: whitelist,
      onCodeScanned: (link: string) => dispatch(openScannedLink(link, whitelist, entryProps)),
    })
  return (
    <HomeButton
      testID="button.qrCodeLinkScan"
      iconName="invoice_rksv_scan"
      defaultIcon="take-a-photo"
      text={t('qrCodeLinkScanButtonText')}
      buttonStyle={{ width }}
      onPress={scan}
    />
  )
}
