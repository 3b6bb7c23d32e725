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
  ['only one entry opens the screen', 'a.b.Codes', { screenId: 'a.b.Codes3', previousRoute: {}, shortcut: {} }, 'Codes'],
  ['flags and functions are not compared', 'a.b.Codes', { isLarge: true, onDone: () => undefined }, 'Codes'],
  ['a link contains the id as text', 'a.b.Form', { formId: '8' }, 'Lost things'],
  ['no entry has this content', 'a.b.Form', { form_id: 9 }, undefined],
  ['two entries open the screen', 'a.b.Form', {}, undefined],
  ['the route contains a whole record', 'a.b.Place', { place: { id: 2 } }, undefined],
  ['no entry opens the screen', 'a.b.Details', {}, undefined],
  ['the only entry calls an action instead', 'a.b.Points', {}, undefined],
  ['an entry has opened the screen', 'a.b.Details', { shortcut: { id: 'x', title: 'Own' } }, 'Own'],
  ['the screen only uses an entry’s settings', 'a.b.Details', { shortcut: settingsSource }, undefined],
  [
    'the screen uses one entry’s settings and another one’s content',
    'a.b.Form',
    { form_id: 8, shortcut: settingsSource },
    'Lost things',
  ],
  ['the screen uses an entry’s settings, which name its content', 'a.b.Form', { shortcut: settingsSource }, 'Feedback'],
])('a screen gets its title from the menu entry for its content, if there is exactly one: %s', (_, name, params, title) => {
  expect(menuEntryOf({ name, key: 'k', params: params as object })?.title).toBe(title)
})
