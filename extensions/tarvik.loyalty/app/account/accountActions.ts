import { safeUrl } from '@app/device/links'
import { createExt } from '@app/framework'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import type { Open } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { openURL } from 'brivola.web-view/app/openURL'
import { ext } from '../names'
import type { t } from '../texts'

const authScreen = createExt('tarvik.auth')

/** Above the account: a configured list must not take the place of a configured account screen. */
const open: Open = (screen: string, params: object = {}) => NavigationStacks.openAnother(NAV_APP_SCREENS_STACK, params, screen)

/** What a row hands on: the screen that it opens is called as the row. */
interface Pressed {
  title: string
  privacyPolicy?: string
  terms?: string
}

/** Where the rows of an account lead. */
export const openFromAccount = {
  promoCodes: ({ title }: Pressed) => open(ext('PromoCodeListScreen'), { title }),
  activityFeed: ({ title }: Pressed) => open(ext('ActivityFeedScreen'), { title }),
  digitalReceipts: ({ title }: Pressed) =>
    open(ext('GenericListScreen'), {
      title,
      configurationKey: 'digital-receipts',
      dataType: 'DIGITAL_RECEIPTS',
      uiComponentName: 'DigitalReceiptListItem',
    }),
  language: ({ title }: Pressed) => open(authScreen('SelectLanguageScreen'), { title }),
  changePassword: ({ title }: Pressed) => open(ext('PasswordChangeScreen'), { title, screenView: 'password-change' }),
  setPassword: ({ title }: Pressed) => open(ext('PasswordChangeScreen'), { title, screenView: 'password-set' }),
}

/** Opens one of the client's legal texts inside the app. */
function openDocument(address: string | undefined, settingName: string, title: string) {
  const url = safeUrl(address ?? '', true)
  if (url) openURL(url, title)
  else console.log(`Can not show ${title}, the link is missing in auth settings: ${settingName}`)
}

export interface AccountAction {
  text: Parameters<typeof t>[0]
  icon: string
  open(pressed: Pressed): void
}

/** What a customer can do from his account, whatever it looks like. */
export const accountActions = {
  PROMO_CODES: { text: 'accountScreen.voucherCodeText', icon: 'products', open: openFromAccount.promoCodes },
  ACTIVITY_FEED: { text: 'accountScreen.activityFeedText', icon: 'sidebar', open: openFromAccount.activityFeed },
  DIGITAL_RECEIPTS: { text: 'accountScreen.digitalReceipts', icon: 'receipt', open: openFromAccount.digitalReceipts },
  LANGUAGE_SELECTOR: { text: 'accountScreen.chooseLocale', icon: 'web', open: openFromAccount.language },
  PRIVACY_POLICY: {
    text: 'accountScreen.privacyPolicyText',
    icon: 'edit',
    open: ({ title, privacyPolicy }) => openDocument(privacyPolicy, 'privacy_policy_file', title),
  },
  TERMS_AND_CONDITIONS: {
    text: 'accountScreen.termsOfUseText',
    icon: 'about',
    open: ({ title, terms }) => openDocument(terms, 'terms_file', title),
  },
  PASSWORD_RESET: { text: 'accountScreen.changePasswordText', icon: 'lock', open: openFromAccount.changePassword },
  PASSWORD_SET: { text: 'accountScreen.setPasswordText', icon: 'email', open: openFromAccount.setPassword },
} satisfies Record<string, AccountAction>
