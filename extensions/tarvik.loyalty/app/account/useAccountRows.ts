import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import { getInviteCodeRedeemability } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { getCurrentRoute, goBack } from 'brivola.navigation/app/routing/container'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { shallowEqual } from 'react-redux'
import { isUserMergeable } from 'tarvik.auth/app/profile/verification'
import { reloadCustomerData } from 'tarvik.auth/app/session/customerData'
import { getDocuments } from 'tarvik.auth/app/terms/documents'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { hasVisibleScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { ext } from '../names'
import { passwordTaskOf } from '../password/passwordRules'
import type { t } from '../texts'
import { type AccountAction, accountActions } from './accountActions'

export interface AccountRow {
  text: Parameters<typeof t>[0]
  icon: string
  /** If the client has an icon with this name, it replaces `icon`. */
  iconName?: string
  open: () => void
}

interface RowOptions {
  activityFeedLocation?: string
  friendInvitesEnabled?: boolean
}

const MERGE_SCREEN = 'tarvik.auth.UserMergeScreen'

/**
 * Returns the links for the classic account screen. The client's settings and the customer's data decide which ones are shown.
 */
export function useAccountRows({ activityFeedLocation = 'account', friendInvitesEnabled = false }: RowOptions): AccountRow[] {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const app = useSelector(getAppSettings) ?? {}
  const loyalty = useSelector(state => getVrelSettings(state, 'loyalty')) ?? {}
  const hasReceipts = useSelector(state => getVrelSettings(state, 'receipt')?.show_digital_receipt_list)
  const canRedeemInvitation = useSelector(getInviteCodeRedeemability)
  const isMergeable = useSelector(isUserMergeable)
  const hasOwnFeed = useSelector(state => hasVisibleScreen(state, ext('ActivityFeedScreen')))
  const documents = useSelector(getDocuments, shallowEqual)
  const passwordTask = passwordTaskOf(user, Boolean(app.enable_password_reset))
  const hasFeed = loyalty.show_activity_feed ?? app.show_activity_feed

  function onMergeSuccess() {
    dispatch(reloadCustomerData())
    if (getCurrentRoute()?.name === MERGE_SCREEN) goBack()
  }
  const rows: (AccountAction & Pick<AccountRow, 'iconName'> & { isShown: unknown })[] = [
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
      open: () => navigateTo(MERGE_SCREEN, { showSkip: false, onMergeSuccess }),
    },
    { isShown: app.show_promo_codes, ...accountActions.PROMO_CODES, iconName: 'promo_code_disclosure' },
    {
      isShown: hasFeed && !hasOwnFeed && activityFeedLocation === 'account',
      ...accountActions.ACTIVITY_FEED,
      iconName: 'activity_feed_disclosure',
    },
    { isShown: hasReceipts, ...accountActions.DIGITAL_RECEIPTS },
    { isShown: loyalty.show_language_selector, ...accountActions.LANGUAGE_SELECTOR },
    { isShown: documents.privacyPolicy, ...accountActions.PRIVACY_POLICY, iconName: 'privacy_policy_disclosure' },
    { isShown: documents.terms, ...accountActions.TERMS_AND_CONDITIONS, iconName: 'terms_disclosure' },
    { isShown: passwordTask === 'change', ...accountActions.PASSWORD_RESET, iconName: 'change_password_disclosure' },
    { isShown: passwordTask === 'set', ...accountActions.PASSWORD_SET },
  ]
  return rows.filter(({ isShown }) => isShown).map(row => ({ ...row, open: () => row.open(documents) }))
}
