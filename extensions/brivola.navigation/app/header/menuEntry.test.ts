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
const lent = { id: 'Feedback', title: 'Feedback', isLent: true }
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
  ['the only entry of its kind', 'a.b.Codes', { screenId: 'a.b.Codes3', previousRoute: {}, shortcut: {} }, 'Codes'],
  ['switches and handlers of its own', 'a.b.Codes', { isLarge: true, onDone: () => undefined }, 'Codes'],
  ['content that a link writes as a text', 'a.b.Form', { formId: '8' }, 'Lost things'],
  ['content that no entry has', 'a.b.Form', { form_id: 9 }, undefined],
  ['content that could be of two entries', 'a.b.Form', {}, undefined],
  ['a record of its own', 'a.b.Place', { place: { id: 2 } }, undefined],
  ['a screen that no entry opens', 'a.b.Details', {}, undefined],
  ['a screen that an entry names but does not open', 'a.b.Points', {}, undefined],
  ['an entry of its own', 'a.b.Details', { shortcut: { id: 'x', title: 'Own' } }, 'Own'],
  ['the settings of another entry', 'a.b.Details', { shortcut: lent }, undefined],
  ['the settings of another entry, and content of its own', 'a.b.Form', { form_id: 8, shortcut: lent }, 'Lost things'],
  ['the settings and with them the content of an entry', 'a.b.Form', { shortcut: lent }, 'Feedback'],
])('a screen gets the title of the menu entry with the same content, if there is exactly one: %s', (_, name, params, title) => {
  expect(menuEntryOf({ name, key: 'k', params: params as object })?.title).toBe(title)
})
