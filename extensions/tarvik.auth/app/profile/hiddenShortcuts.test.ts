import { loaded } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { SHORTCUTS_SCHEMA } from 'brivola.application/app/names'
import { getHiddenShortcuts } from 'brivola.application/app/state/selectors'
import { reducer } from 'tarvik.loyalty/app/state/reducer'
import { startStore } from '../../test/startStore'
import { updateHiddenShortcuts } from './hiddenShortcuts'

const forGroup = (...ids: string[]) => ({ brivolaAuth: { userGroups: ids.map(id => ({ id })) } })
const shortcuts = {
  home: {},
  gold: forGroup('7'),
  austria: forGroup('at'),
  off: { hidden: true },
  news: {},
}
const store = startStore({ 'tarvik.loyalty': { reducer } })
store.dispatch(
  loaded(SHORTCUTS_SCHEMA, {
    data: Object.entries(shortcuts).map(([id, settings]) => ({ type: SHORTCUTS_SCHEMA, id, attributes: { settings } })),
  }),
)

const inAustria = { setup_screen: { countries_config: { AT: { brivola_user_group_id: 'at' } } } }
const isGold = [{ definition_app: { brivola_user_group_id: 7 } }]

test.each([
  [
    'if both the navigation settings and the login settings hide shortcuts, only the navigation settings count',
    {},
    { auth: { hidden_shortcuts: { home: 1 } }, navigation: { hidden_shortcuts: { news: 1 } } },
    [],
    ['news', 'off'],
  ],
  ['shortcuts for other countries are hidden', { defaultCountryCode: 'AT' }, { auth: inAustria }, [], ['gold', 'off']],
  [
    "shortcuts that a customer's status unlocks are shown in every country",
    { defaultCountryCode: 'AT' },
    { auth: { ...inAustria, user_required_shortcuts: ['gold'] } },
    isGold,
    ['off'],
  ],
  [
    "shortcuts that the client's settings reserve for a status are hidden from customers without that status",
    {},
    { auth: { user_required_shortcuts: ['gold'] } },
    [],
    ['gold', 'off'],
  ],
  [
    'if the whole app needs a login, customers see no shortcuts for user groups that they are not in',
    { allScreensProtected: true },
    {},
    isGold,
    ['austria', 'off'],
  ],
])('%s', (_, configuration, settings, ofUser, expected) => {
  store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { status: ofUser }))
  store.setConfiguration(configuration)
  store.setSettings({ other: {}, ...settings })
  store.dispatch(updateHiddenShortcuts())
  expect([...getHiddenShortcuts(store.getState())].sort()).toEqual(expected)
})
