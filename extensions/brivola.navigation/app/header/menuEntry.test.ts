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
const Photo = Object.assign(() => null, {
  title: ({ isArchive }: Record<string, unknown>) => (isArchive ? 'Archive' : 'Receipt'),
})
const store = startStore({ 'a.b': { screens: { Photo } } })
store.dispatch(
  loaded(SHORTCUTS_SCHEMA, {
    data: [
      entry('Codes', 'a.b.Codes', { groupId: 'you' }),
      entry('Feedback', 'a.b.Form', { form_id: 7 }),
      entry('Lost things', 'a.b.Form', { form_id: 8 }),
      entry('First shop', 'a.b.Place', { placeId: '1' }),
      entry('Send receipt', 'a.b.Photo'),
      entry('Sign out', 'a.b.Points', {}, 'a.b.signOut'),
    ],
  }),
)

test.each([
  [
    'a screen has the title of its only menu entry',
    'a.b.Codes',
    { screenId: 'a.b.Codes3', previousRoute: {}, shortcut: {} },
    'Codes',
  ],
  [
    "functions among a screen's parameters don't affect the screen's title",
    'a.b.Codes',
    { isLarge: true, onDone: () => undefined },
    'Codes',
  ],
  ["a flag that doesn't change the screen's default title is ignored", 'a.b.Photo', { isOpenInStack: true }, 'Send receipt'],
  ["a form's screen has the title of the menu entry for that form", 'a.b.Form', { formId: '8' }, 'Lost things'],
  [
    'a screen has the title of the menu entry that the customer has pressed',
    'a.b.Details',
    { shortcut: { id: 'x', title: 'Own' } },
    'Own',
  ],
  [
    "a form's screen keeps its title with the settings of another menu entry",
    'a.b.Form',
    { form_id: 8, shortcut: settingsSource },
    'Lost things',
  ],
  [
    'a form without an id has the title of the menu entry with its settings',
    'a.b.Form',
    { shortcut: settingsSource },
    'Feedback',
  ],
])('%s', (_, name, params, title) => {
  expect(menuEntryOf({ name, key: 'k', params: params as object })?.title).toBe(title)
})

test.each([
  ["a form doesn't take its title from another form's menu entry", 'a.b.Form', { form_id: 9 }],
  ['a screen that two menu entries open gets no title from the menu', 'a.b.Form', {}],
  ["a shop doesn't take its title from another shop's menu entry", 'a.b.Place', { place: { id: 2 } }],
  ['a screen that no menu entry opens gets no title from the menu', 'a.b.Details', {}],
  ["a screen with another purpose doesn't take its title from the menu", 'a.b.Photo', { isArchive: true }],
  ["a screen gets no title from a menu entry that doesn't open a screen", 'a.b.Points', {}],
  ['a screen gets no title from a menu entry that opens another screen', 'a.b.Details', { shortcut: settingsSource }],
])('%s', (_, name, params) => {
  expect(menuEntryOf({ name, key: 'k', params: params as object })?.title).toBeUndefined()
})
