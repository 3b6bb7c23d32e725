import { afterInteractions } from '@app/device/after-interactions'
import { hasExtension } from '@app/framework'
import { Text, TouchableOpacity, View } from '@app/kit'
import type { State, Thunk } from '@app/resources'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { goBack } from 'brivola.navigation/app/routing/container'
import type { ScreenId } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { VrelButton, type VrelButtonProps } from 'tarvik.core-ui/app/buttons/VrelButton'
import { getDeepLinkAction } from 'tarvik.vrelmont/app/links/getDeepLinkAction'
import type { DeepLinkPayload } from 'tarvik.vrelmont/app/links/payload'
import { runDeepLinkAction } from 'tarvik.vrelmont/app/links/runDeepLinkAction'
import { getInviteSettings } from '../../friends/shareInvitation'
import { ext } from '../../names'
import { checkinIBeacon } from '../../points/checkinIBeacon'
import { openScannedLink } from '../../scanning/openScannedLink'
import { openScanner, readScanFeatures } from '../../scanning/openScanner'
import { reloadInBackground } from '../../state/performReload'
import { t } from '../../texts'

const featuresOf = (state: State) =>
  readScanFeatures({
    app: getAppSettings(state),
    loyalty: getVrelSettings(state, 'loyalty'),
    receipt: getVrelSettings(state, 'receipt'),
  })

const scan =
  (action: string): Thunk =>
  (_, getState) =>
    // After the scan, goes back one screen. Closing the scanner's stack could also close the screen with this button.
    openScanner(featuresOf(getState()), action, goBack)

const scanLink: Thunk = (dispatch, getState) => {
  const whitelist = getVrelSettings(getState(), 'loyalty')?.link_token_whitelist
  const onCodeScanned = (link: string) => dispatch(openScannedLink(link, whitelist, {}))
  NavigationStacks.openStack(NAV_APP_SCREENS_STACK, { linkRegex: whitelist, onCodeScanned }, ext('QRCodeLinkScanScreen'))
}

const checkIn: Thunk = dispatch => dispatch(checkinIBeacon(() => void afterInteractions(() => dispatch(reloadInBackground()))))

type Label = Parameters<typeof t>[0]

const open =
  <const Id extends string>(screen: ScreenId<Id>): Thunk =>
  () =>
    NavigationStacks.openStack<string>(NAV_APP_SCREENS_STACK, { shortcut: {} as Shortcut }, screen)

/** Buttons that clients can choose by key, each with its icons, label and action. */
const known = {
  promotion_code: ['products', 'promo_code_disclosure', 'promotionCodeText', open(ext('PromoCodeListScreen'))],
  scan_qr: ['take-a-photo', 'invoice_rksv_scan', 'qrCodeLinkScanButtonText', scanLink],
  invoice_rksv_scan: ['take-a-photo', 'invoice_rksv_scan', 'invoiceRksvScanButtonText', scan('')],
  scan_coupon: ['take-a-photo', 'coupon-scan', 'couponScanButtonText', scan('coupon')],
  check_in: ['my-location', 'checkin', 'checkinButtonText', checkIn],
  friend_invite_screen: ['add-friend', 'friend_invite', 'friendInviteButtonText', open(ext('FriendInviteScreen'))],
  send_points: ['up-arrow', 'send_points', 'sendPointsButtonText', open(ext('SendPointsScreen'))],
} satisfies Record<string, [icon: string, iconName: string, label: Label, press: Thunk]>

const isKnown = (key: string): key is keyof typeof known => Object.hasOwn(known, key)

/** Returns whether the client offers what the button's usual text promises. */
function isOffered(state: State, buttonKey: string): boolean {
  if (buttonKey === 'friend_invite_screen') return getInviteSettings(state) !== undefined
  if (buttonKey !== 'invoice_rksv_scan') return true
  const { invoiceEnabled, selectInvoiceEnabled, rksvEnabled } = featuresOf(state)
  return invoiceEnabled || selectInvoiceEnabled || rksvEnabled
}

/** Runs the action that the client has configured for a component. Returns false if there is no action. */
const runNodeAction = (payload: DeepLinkPayload = {}): boolean => runDeepLinkAction(getDeepLinkAction(payload, true))

interface ButtonComponentProps extends Partial<Omit<VrelButtonProps, 'style' | 'children'>> {
  buttonKey?: string
  /** Replaces the action that `buttonKey` would run. */
  action?: DeepLinkPayload
  text?: string
  withIcon?: boolean
  style?: { container?: object; button?: object; icon?: object; text?: object }
  children?: unknown
}

/** A button that the client has configured. */
export function ButtonComponent(props: ButtonComponentProps) {
  const { buttonKey = '', action, text, withIcon = false, iconName, iconUri, testID = 'generic.button', ...others } = props
  const { style = {}, children: _, ...rest } = others
  const dispatch = useDispatch()
  const isShown = useSelector(state => Boolean(action || text) || isOffered(state, buttonKey))
  if (!isShown) return null
  // Checking in needs an optional extension.
  if (buttonKey === 'check_in' && !action && !hasExtension('tarvik.ibeacon')) return null
  const [icon, ownIconName, label, press] = isKnown(buttonKey) ? known[buttonKey] : (['close'] as const)
  return (
    <VrelButton
      testID={testID || undefined}
      viewStyle={style.container}
      buttonStyle={{ width: '100%', paddingHorizontal: 4, ...style.button }}
      iconStyle={{ display: withIcon ? 'flex' : 'none', ...style.icon }}
      defaultIcon={icon}
      iconName={iconName || ownIconName}
      iconUri={iconUri || undefined}
      onPress={() => {
        if (!runNodeAction(action) && press) dispatch(press)
      }}
      {...rest}
    >
      <Text style={style.text}>{text || (label ? t(label) : 'Button key not valid')}</Text>
    </VrelButton>
  )
}

interface LinkComponentProps {
  linkText?: string
  action?: DeepLinkPayload
  style?: { containerStyle?: object; textStyle?: object }
  testID?: string
}

/** A text that runs an action when pressed. */
export const LinkComponent = ({ linkText = '', action, style = {}, testID = 'linkComponent' }: LinkComponentProps) => (
  <TouchableOpacity testID={testID || undefined} accessibilityRole="link" onPress={() => runNodeAction(action)}>
    <View style={style.containerStyle}>
      <Text style={style.textStyle}>{linkText}</Text>
    </View>
  </TouchableOpacity>
)
