import { loaded } from '@app/resources'
import { appActions } from 'brivola.application/app/appActions'
import { SHORTCUTS_SCHEMA } from 'brivola.application/app/names'
import { startStore } from 'tarvik.auth/test/startStore'
import { menuEntryOf } from './menuEntry'

const entry = (title: string, screen: string, settings = {}, action?: string) => ({
  type: SHORTCUTS_SCHEMA,
  id: title,
  attributes: { title, canonicalName: screen, screen, screens: [{ canonicalName: screen }], settings, action },
})
const settingsSource = { id: 'Feedback', title: 'Feedback', isOnlyForSettings: true }
appActions['a.b.signOut'] = () => undefined
const store = startStore()
store.dispatch(
  loaded(SHORTCUTS_SCHEMA, {
    data: [
      entry('Codes', 'a.b.Codes', { groupId: 'you' }),
      entry('Feedback', 'a.b.Form', { form_id: 7 }),
      entry('Lost things', 'a.b.Form', { form_id: 8 }),
      entry('First shop', 'a.b.Place', { placeId: '1' }),
      entry('Sign out', 'a.b.Points', {}, 'a.b.signOut'),
    ],
  }),
)

test.each([
  ['that opens it, if there is only one', 'a.b.Codes', { screenId: 'a.b.Codes3', previousRoute: {}, shortcut: {} }, 'Codes'],
  [
    'that opens it, even if the screen also gets flags and functions',
    'a.b.Codes',
    { isLarge: true, onDone: () => undefined },
    'Codes',
  ],
  ["for the same form, even if a link contains the form's id as text", 'a.b.Form', { formId: '8' }, 'Lost things'],
  ['that the customer has pressed', 'a.b.Details', { shortcut: { id: 'x', title: 'Own' } }, 'Own'],
  [
    'for the same form, even if it uses the settings of another entry',
    'a.b.Form',
    { form_id: 8, shortcut: settingsSource },
    'Lost things',
  ],
  ['whose settings it uses, if it has no other parameters', 'a.b.Form', { shortcut: settingsSource }, 'Feedback'],
])('a screen gets its title from the menu entry %s', (_, name, params, title) => {
  expect(menuEntryOf({ name, key: 'k', params: params as object })?.title).toBe(title)
})

test.each([
  ['no menu entry opens the same form', 'a.b.Form', { form_id: 9 }],
  ['two menu entries open it', 'a.b.Form', {}],
  ['the route contains a whole record instead of an id', 'a.b.Place', { place: { id: 2 } }],
  ['no menu entry opens it', 'a.b.Details', {}],
  ['the only menu entry for it calls an action instead', 'a.b.Points', {}],
  ['the menu entry only provides its settings', 'a.b.Details', { shortcut: settingsSource }],
])('a screen gets no title from the menu if %s', (_, name, params) => {
  expect(menuEntryOf({ name, key: 'k', params: params as object })?.title).toBeUndefined()
})
