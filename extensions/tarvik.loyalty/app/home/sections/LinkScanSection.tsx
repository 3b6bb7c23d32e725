/*
 * Offers a scanner for QR codes that contain links. The whitelist is used twice: the scan screen
 * gets it as linkRegex, and openScannedLink gets it again with the scanned link.
 */
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch } from 'brivola.redux/app/state'
import { ext } from '../../names'
import { t } from '../../texts'
import { openScannedLink } from '../openScannedLink'
import type { SectionProps } from '../types'
import { HomeButton } from './HomeButton'

export function LinkScanSection({ home, entryProps }: SectionProps) {
  const dispatch = useDispatch()
  const { qrCodeLinkScanEnabled, qrCodeLinkWhiteList: whitelist } = home.features
  // A missing or empty whitelist hides the button, even when link scanning is switched on.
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
      onPress={scan}
    />
  )
}
