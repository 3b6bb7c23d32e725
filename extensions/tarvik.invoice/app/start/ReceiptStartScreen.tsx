import { Divider, EmptyStateView, Screen, ScrollView, Text, Title, View } from '@app/kit'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { Fragment, type ReactNode } from 'react'
import { MissingSettings } from 'tarvik.auth/app/start/MissingSettings'
import { hasSettings } from 'tarvik.auth/app/start/startRequests'
import { OrDivider } from 'tarvik.core-ui/app/buttons/OrDivider'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ext } from '../names'
import { ReceiptPhotoScreen } from '../photo/ReceiptPhotoScreen'
import type { ReceiptFile } from '../receipts'
import ReceiptScanScreen from '../scan/ReceiptScanScreen'
import { t } from '../texts'
import { ImagePickerButton } from './ImagePickerButton'

/**
 * Returns the ways of sending a receipt that the client accepts. As on the home screen, the older app settings apply if the newer
 * ones are missing.
 */
function useWays() {
  const app = useSelector(getAppSettings) ?? {}
  const { rksv, coupon } = useSelector(state => getVrelSettings(state, 'loyalty')) ?? {}
  const { take_invoice_photo, choose_invoice_from_library } = useSelector(state => getVrelSettings(state, 'receipt')) ?? {}
  return {
    canPickFile: choose_invoice_from_library === true,
    scan: {
      rksvEnabled: (rksv?.enabled ?? app.rksv_enabled) === true,
      invoiceEnabled: take_invoice_photo === true,
      invoiceFallbackEnabled: rksv?.invoice_fallback_enabled === true,
      couponEnabled: (coupon?.enabled ?? app.coupon_enabled) === true,
    },
  }
}

/** Offers the ways to send a receipt. If customers can't choose a file, opens the scanner or the camera at once. */
export default function ReceiptStartScreen(props: ScreenProps) {
  const isKnown = useSelector(hasSettings)
  const { canPickFile, scan } = useWays()
  if (!isKnown) return <MissingSettings />
  if (canPickFile) return <Ways scan={scan} />
  if (scan.rksvEnabled) return <ReceiptScanScreen {...scan} />
  // The photo screen needs the props to add a button to this screen's header.
  if (scan.invoiceEnabled) return <ReceiptPhotoScreen {...props} />
  return (
    <Screen testID="screen.invoiceStart">
      <EmptyStateView icon="error" message={t('noInvoiceFeaturesActivated')} />
    </Screen>
  )
}

function Ways({ scan }: { scan: ReturnType<typeof useWays>['scan'] }) {
  const isHere = useIsHere()
  function submit(data: ReceiptFile) {
    // Loading a file from a cloud storage takes a while, and the customer may have left this screen meanwhile.
    if (isHere()) navigateTo(ext('InvoiceSubmitScreen'), { data })
  }
  const ways = [
    scan.rksvEnabled && (
      <Way title={t('rksvScanTitle')} text={t('rksvScanText')}>
        <VrelButton
          testID="receipt.scan"
          iconName="invoice-select-photo"
          defaultIcon="page"
          onPress={() => navigateTo(ext('RksvScanScreen'), scan)}
        >
          {t('rksvScanButtonText')}
        </VrelButton>
      </Way>
    ),
    <Way title={t('selectInvoiceTitle')} text={t('selectInvoiceText')}>
      <ImagePickerButton onFileSelected={submit} />
    </Way>,
    // If there is a scanner, this button isn't needed, because the scanner itself offers to take a photo.
    scan.invoiceEnabled && !scan.rksvEnabled && (
      <Way title={t('invoiceScanTitle')} text={t('invoiceScanText')}>
        <VrelButton
          testID="receipt.photo"
          iconName="invoice-select-photo"
          defaultIcon="take-a-photo"
          onPress={() => navigateTo(ext('ScanInvoiceScreen'))}
        >
          {t('invoiceScanButtonText')}
        </VrelButton>
      </Way>
    ),
  ].filter(Boolean)
  return (
    <Screen testID="screen.invoiceStart">
      <Divider styleName="line" />
      <ScrollView contentContainerStyle={{ flexGrow: 1, justifyContent: 'space-evenly', paddingVertical: 20 }}>
        {ways.map((way, index) => (
          <Fragment key={index}>
            {index > 0 && <Or />}
            {way}
          </Fragment>
        ))}
      </ScrollView>
    </Screen>
  )
}

const Way = ({ title, text, children }: { title: string; text: string; children: ReactNode }) => (
  <View style={{ alignItems: 'center' }}>
    <View style={{ width: '80%', marginBottom: 20 }}>
      <Title styleName="h-center sm-gutter-bottom">{title}</Title>
      <Text styleName="h-center">{text}</Text>
    </View>
    {children}
  </View>
)

const Or = () => (
  <View style={{ marginVertical: 20 }}>
    <OrDivider>{t('orDividerText')}</OrDivider>
  </View>
)
