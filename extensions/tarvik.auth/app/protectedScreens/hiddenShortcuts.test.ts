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
store.signIn({})
store.dispatch(
  loaded(SHORTCUTS_SCHEMA, {
    data: Object.entries(shortcuts).map(([id, settings]) => ({ type: SHORTCUTS_SCHEMA, id, attributes: { settings } })),
  }),
)

const inAustria = { setup_screen: { countries_config: { AT: { brivola_user_group_id: 'at' } } } }
const isGold = [{ definition_app: { brivola_user_group_id: 7 } }]

test.each([
  [
    'the navigation settings override the login settings for hidden menu entries',
    {},
    { auth: { hidden_shortcuts: { home: 1 } }, navigation: { hidden_shortcuts: { news: 1 } } },
    [],
    ['news', 'off'],
  ],
  ['menu entries for other countries are hidden', { defaultCountryCode: 'AT' }, { auth: inAustria }, [], ['gold', 'off']],
  [
    'gold customers see their menu entries in every country',
    { defaultCountryCode: 'AT' },
    { auth: { ...inAustria, user_required_shortcuts: ['gold'] } },
    isGold,
    ['off'],
  ],
  [
    'menu entries for gold customers are hidden from other customers',
    {},
    { auth: { user_required_shortcuts: ['gold'] } },
    [],
    ['gold', 'off'],
  ],
  [
    'menu entries for other user groups are hidden if the whole app needs a login',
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
