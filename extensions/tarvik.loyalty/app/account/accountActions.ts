import { safeUrl } from '@app/device/links'
import { createExt } from '@app/framework'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import type { Open } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { openURL } from 'brivola.web-view/app/openURL'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { ext } from '../names'
import { t } from '../texts'

const authScreen = createExt('tarvik.auth')

/** Opens a screen on top of the account screen, even if both screens have the same name. */
const open: Open = (screen: string, params: object = {}) => NavigationStacks.openAnother(NAV_APP_SCREENS_STACK, params, screen)

/** Addresses of the client's legal texts. */
interface Documents {
  privacyPolicy?: string
  terms?: string
}

/** Functions that open the screens to which the account screen links. */
export const openFromAccount = {
  promoCodes: () => open(ext('PromoCodeListScreen')),
  activityFeed: () => open(ext('ActivityFeedScreen')),
  digitalReceipts: () =>
    open(ext('GenericListScreen'), {
      configurationKey: 'digital-receipts',
      dataType: 'DIGITAL_RECEIPTS',
      uiComponentName: 'DigitalReceiptListItem',
    }),
  language: () => open(authScreen('SelectLanguageScreen')),
  changePassword: () => open(ext('PasswordChangeScreen'), { screenView: 'password-change' }),
  setPassword: () => open(ext('PasswordChangeScreen'), { screenView: 'password-set' }),
}

/** Opens one of the client's legal texts inside the app. */
function openDocument(address: string | undefined, settingName: string, text: AccountAction['text']) {
  const title = t(text)
  if (safeUrl(address ?? '', true)) openURL(address!, title, true, false, {}, markAsFromSettings({}))
  else console.log(`Can not show ${title}, the link is missing in auth settings: ${settingName}`)
}

export interface AccountAction {
  text: Parameters<typeof t>[0]
  icon: string
  open(documents: Documents): void
}

/** Links that both the classic account screen and `ActionList` can show. */
export const accountActions = {
  PROMO_CODES: { text: 'accountScreen.voucherCodeText', icon: 'products', open: openFromAccount.promoCodes },
  ACTIVITY_FEED: { text: 'accountScreen.activityFeedText', icon: 'sidebar', open: openFromAccount.activityFeed },
  DIGITAL_RECEIPTS: { text: 'accountScreen.digitalReceipts', icon: 'receipt', open: openFromAccount.digitalReceipts },
  LANGUAGE_SELECTOR: { text: 'accountScreen.chooseLocale', icon: 'web', open: openFromAccount.language },
  PRIVACY_POLICY: {
    text: 'accountScreen.privacyPolicyText',
    icon: 'edit',
    open: ({ privacyPolicy }) => openDocument(privacyPolicy, 'privacy_policy_file', 'accountScreen.privacyPolicyText'),
  },
  TERMS_AND_CONDITIONS: {
    text: 'accountScreen.termsOfUseText',
    icon: 'about',
    open: ({ terms }) => openDocument(terms, 'terms_file', 'accountScreen.termsOfUseText'),
  },
  PASSWORD_RESET: { text: 'accountScreen.changePasswordText', icon: 'lock', open: openFromAccount.changePassword },
  PASSWORD_SET: { text: 'accountScreen.setPasswordText', icon: 'email', open: openFromAccount.setPassword },
} satisfies Record<string, AccountAction>
