import { goBack } from 'brivola.navigation/app/routing/container'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { shallowEqual } from 'react-redux'
import { isUserMergeable } from 'tarvik.auth/app/profile/verification'
import { fetchUserProfile } from 'tarvik.auth/app/state/requests'
import { getAppSettings, getUser, getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { getDocuments } from 'tarvik.auth/app/terms/documents'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { hasScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { ext } from '../names'
import { passwordTaskOf } from '../password/passwordRules'
import { reloadUnwaited } from '../state/performReload'
import { getInviteCodeRedeemability } from '../state/selectors'
import type { t } from '../texts'
import { openDocument, openFromAccount } from './accountActions'

export interface AccountRow {
  text: Parameters<typeof t>[0]
  icon: string
  /** The client may have an icon of his own under this name. */
  iconName?: string
  open: () => void
}

interface RowOptions {
  activityFeedLocation?: string
  friendInvitesEnabled?: boolean
}

/** What a customer can do from the classic account, as far as the client's settings and his account allow it. */
export function useAccountRows({ activityFeedLocation = 'account', friendInvitesEnabled = false }: RowOptions): AccountRow[] {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const app = useSelector(getAppSettings) ?? {}
  const loyalty = useSelector(state => getVrelSettings(state, 'loyalty')) ?? {}
  const hasReceipts = useSelector(state => getVrelSettings(state, 'receipt')?.show_digital_receipt_list)
  const canRedeemInvitation = useSelector(getInviteCodeRedeemability)
  const isMergeable = useSelector(isUserMergeable)
  const hasOwnFeed = useSelector(state => hasScreen(state, ext('ActivityFeedScreen')))
  const { privacyPolicy, terms } = useSelector(getDocuments, shallowEqual)
  const passwordTask = passwordTaskOf(user, Boolean(app.enable_password_reset))
  const hasFeed = loyalty.show_activity_feed ?? app.show_activity_feed

  function onMergeSuccess() {
    dispatch(fetchUserProfile())
    dispatch(reloadUnwaited())
    goBack()
  }
  const rows: (AccountRow & { isShown: unknown })[] = [
    {
      isShown: friendInvitesEnabled && canRedeemInvitation,
      text: 'accountScreen.redeemInviteCodeText',
      icon: 'add-friend',
      iconName: 'friend_invite_disclosure',
      open: () => dispatch(openInGlobalModal('FriendInviteRedeemModal', { autoFocus: true })),
    },
    {
      isShown: isMergeable,
      text: 'customerIdMergeDisclosureText',
      icon: 'loyalty-card',
      iconName: 'user_merge_disclosure',
      open: () => navigateTo('tarvik.auth.UserMergeScreen', { showSkip: false, onMergeSuccess }),
    },
    {
      isShown: app.show_promo_codes,
      text: 'accountScreen.voucherCodeText',
      icon: 'products',
      iconName: 'promo_code_disclosure',
      open: () => openFromAccount('promoCodes'),
    },
    {
      isShown: hasFeed && !hasOwnFeed && activityFeedLocation === 'account',
      text: 'accountScreen.activityFeedText',
      icon: 'sidebar',
      iconName: 'activity_feed_disclosure',
      open: () => openFromAccount('activityFeed'),
    },
    {
      isShown: hasReceipts,
      text: 'accountScreen.digitalReceipts',
      icon: 'receipt',
      open: () => openFromAccount('digitalReceipts'),
    },
    {
      isShown: loyalty.show_language_selector,
      text: 'accountScreen.chooseLocale',
      icon: 'web',
      open: () => openFromAccount('language'),
    },
    {
      isShown: privacyPolicy,
      text: 'accountScreen.privacyPolicyText',
      icon: 'edit',
      iconName: 'privacy_policy_disclosure',
      open: () => openDocument(privacyPolicy, 'privacy_policy_file', 'privacy policy'),
    },
    {
      isShown: terms,
      text: 'accountScreen.termsOfUseText',
      icon: 'about',
      iconName: 'terms_disclosure',
      open: () => openDocument(terms, 'terms_file', 'terms and conditions'),
    },
    {
      isShown: passwordTask === 'change',
      text: 'accountScreen.changePasswordText',
      icon: 'lock',
      iconName: 'change_password_disclosure',
      open: () => openFromAccount('changePassword'),
    },
    {
      isShown: passwordTask === 'set',
      text: 'accountScreen.setPasswordText',
      icon: 'email',
      open: () => openFromAccount('setPassword'),
    },
  ]
  return rows.filter(({ isShown }) => isShown)
}
