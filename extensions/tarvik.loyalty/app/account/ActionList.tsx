import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { Divider, Icon, Text, TouchableOpacity, View } from '@app/kit'
import { entry } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { shallowEqual } from 'react-redux'
import { fetchUserProfile } from 'tarvik.auth/app/state/requests'
import { getDocuments } from 'tarvik.auth/app/terms/documents'
import { passwordTaskOf } from '../password/passwordRules'
import { t } from '../texts'
import { type AccountAction, accountActions } from './accountActions'

type ActionType = keyof typeof accountActions

/** Returns the function that runs when a row of this type is pressed. */
function useProfileActions(actionType: string): () => void {
  const documents = useSelector(getDocuments, shallowEqual)
  return () => entry<AccountAction>(accountActions, actionType)?.open(documents)
}

/**
 * Returns which actions are allowed by the client's settings and the customer's account. Unlike the classic account screen
 * (`useAccountRows`), ignores older settings, such as `privacy_policy_url`.
 */
function useAllowedActions(): Record<ActionType, unknown> {
  const user = useSelector(getUser)
  const auth = useSelector(state => getVrelSettings(state, 'auth'))
  const loyalty = useSelector(state => getVrelSettings(state, 'loyalty'))
  const application = useSelector(state => getVrelSettings(state, 'application'))
  const receipt = useSelector(state => getVrelSettings(state, 'receipt'))
  return {
    PROMO_CODES: application?.show_promo_codes,
    ACTIVITY_FEED: loyalty?.show_activity_feed,
    DIGITAL_RECEIPTS: receipt?.show_digital_receipt_list,
    LANGUAGE_SELECTOR: loyalty?.show_language_selector,
    PRIVACY_POLICY: auth?.privacy_policy_file,
    TERMS_AND_CONDITIONS: auth?.terms_file,
    PASSWORD_RESET: user?.has_password && application?.enable_password_reset,
    PASSWORD_SET: passwordTaskOf(user, false) === 'set',
  }
}

interface ActionListProps extends Pick<TreeComponentProps, 'componentMounted'> {
  containerStyle?: object
  actionListOrder?: string[]
}

/** The part of a configured screen that lists the account's links, such as the history or the legal texts. */
export function ActionList({ containerStyle, actionListOrder, componentMounted }: ActionListProps) {
  const dispatch = useDispatch()
  const allowed = useAllowedActions()
  const order = Array.isArray(actionListOrder) ? actionListOrder : Object.keys(accountActions)
  const shown = order.filter((type): type is ActionType => Boolean(entry(allowed, type)))
  const hasRows = shown.length > 0
  useTreeDependencies(componentMounted, hasRows && { name: 'fetchUserProfile', func: () => dispatch(fetchUserProfile()) })
  if (!hasRows) return null
  return (
    <View testID="profileActions" style={containerStyle}>
      {shown.map((type, index) => (
        <View key={type}>
          <ActionItem actionType={type} label={t(accountActions[type].text)} iconName={accountActions[type].icon} />
          {index < shown.length - 1 && <Divider styleName="line" />}
        </View>
      ))}
    </View>
  )
}

interface ActionItemProps {
  actionType: string
  label: string
  iconName: string
  containerStyle?: object
}

export function ActionItem({ actionType, label, iconName, containerStyle }: ActionItemProps) {
  const open = useProfileActions(actionType)
  return (
    <TouchableOpacity
      testID={`profileAction.${actionType}`}
      accessibilityRole="button"
      accessibilityLabel={label}
      activeOpacity={0.8}
      styleName="horizontal v-center space-between md-gutter-vertical"
      style={containerStyle}
      onPress={open}
    >
      <View styleName="horizontal v-center" style={{ flexShrink: 1 }}>
        <Icon name={iconName} style={{ marginRight: 15 }} />
        <Text style={{ flexShrink: 1 }}>{label}</Text>
      </View>
      <Icon name="right-arrow" />
    </TouchableOpacity>
  )
}
