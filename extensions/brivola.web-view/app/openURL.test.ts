import { dev } from '@app/device/dev'
import * as stacks from 'brivola.navigation/app/routing/stacks'
import { startStore } from 'tarvik.auth/test/startStore'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { openURL } from './openURL'

startStore()
const open = jest.spyOn(stacks, 'openInModal').mockImplementation()
beforeEach(() => {
  dev.reset()
  open.mockClear()
})

const bakery = 'https://bakery.example/'

test.each([
  ['a page from a text: its host', () => openURL(bakery, 'Anmelden'), 'bakery.example'],
  ['a page from the settings: their title', () => openURL(bakery, 'AGB', true, false, {}, markAsFromSettings({})), 'AGB'],
  [
    "a shortcut's page: the shortcut's name",
    () => openURL({ id: '1', canonicalName: 'a.b', title: 'Brot', settings: { url: bakery } }),
    'Brot',
  ],
])('the title of %s', (_, press, title) => {
  press()
  expect(open).toHaveBeenCalledWith('brivola.web-view.WebViewWithShareScreen', expect.objectContaining({ url: bakery, title }))
})

test('a mail address opens the mail app, and an invalid address opens a page with a message', () => {
  openURL('hallo@bakery.example')
  expect([dev.links.opened, open.mock.calls.length]).toEqual([['mailto:hallo@bakery.example'], 0])
  openURL('-')
  expect(open.mock.calls[0]![1]).toMatchObject({ url: '' })
})
