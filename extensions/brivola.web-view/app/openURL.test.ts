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
  ["a text's page by its host", () => openURL(bakery, 'Anmelden'), 'bakery.example'],
  ["the settings' page by its title", () => openURL(bakery, 'AGB', true, false, {}, markAsFromSettings({})), 'AGB'],
  [
    "a shortcut's page by its name",
    () => openURL({ id: '1', canonicalName: 'a.b', title: 'Brot', settings: { url: bakery } }),
    'Brot',
  ],
])('calls %s', (_, press, title) => {
  press()
  expect(open).toHaveBeenCalledWith('brivola.web-view.WebViewWithShareScreen', expect.objectContaining({ url: bakery, title }))
})

test('a mail leaves the app; what is no address is told by the page', () => {
  openURL('hallo@bakery.example')
  expect([dev.links.opened, open.mock.calls.length]).toEqual([['mailto:hallo@bakery.example'], 0])
  openURL('-')
  expect(open.mock.calls[0]![1]).toMatchObject({ url: '' })
})
