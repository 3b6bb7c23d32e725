import { dev } from '@app/device/dev'
import { setVariables } from '@app/kit/style/variables'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { StyleSheet } from 'react-native'
import { startStore } from 'tarvik.auth/test/startStore'
import { webPage } from 'tarvik.vrelmont/app/links/webPage'
import CmsDetailsScreen from './CmsDetailsScreen'
import { EntryCard } from './EntryCard'

test.each([
  ['black texts stay black on a white background', '#ffffff', '#000000', '#000000'],
  ['black texts are drawn white on a dark background', '#211914', '#000000', '#FFFFFF'],
  ['orange texts stay orange on a dark background', '#211914', '#e07020', '#e07020'],
])('%s', (_, backgroundColor, color, drawn) => {
  startStore()
  setVariables({ backgroundColor })
  const fields = [{ key: 'subject', name: 'Subject', type: 'text' as const }]
  const style = { background_color: 'transparent', value_text: { color } }
  render(<EntryCard definition={{ fields, style }} instance={{ id: 1, data: { subject: 'Milk' } }} />)
  expect(StyleSheet.flatten(screen.getByText('Milk').props.style).color).toBe(drawn)
})

test("screen readers can use the link on a card that can't be opened itself", () => {
  startStore()
  const fields = [{ key: 'page', name: 'Page', type: 'url' as const }]
  render(<EntryCard definition={{ fields }} instance={{ id: 1, data: { page: 'https://shop.example/menu' } }} />)
  expect(screen.getByRole('link')).toBeEnabled()
})

test.each([
  ['links in entries that customers can write are not trusted', false, true],
  ['links in entries that only the client writes are trusted', true, false],
])('%s', (_, isTrusted, enable_instance_edit_by_user) => {
  startStore()
  const open = jest.spyOn(NavigationStacks, 'openStack').mockReset()
  const definition = { fields: [{ key: 'page', name: 'Page', type: 'url' as const }], enable_instance_edit_by_user }
  render(<EntryCard definition={definition} instance={{ id: 1, data: { page: 'https://shop.example/menu.pdf' } }} />)
  fireEvent.press(screen.getByRole('link'))
  expect(webPage(open.mock.calls[0]![1]!).rights.pdf).toBe(isTrusted)

  open.mockReset()
  const model = { html_layout: 'https://shop.example/entry', definition }
  render(<CmsDetailsScreen {...({ route: { params: { model } } } as any)} />)
  dev.webView.send({ action: 'navigateToURL', payload: { url: 'https://shop.example/menu.pdf' } }, 'https://shop.example')
  expect(webPage(open.mock.calls[0]![1]!).rights.pdf).toBe(isTrusted)
  const chat = 'whatsapp://send?text=menu'
  dev.webView.send({ action: 'openURL', payload: { url: chat } }, 'https://shop.example')
  expect(dev.links.opened).toEqual(isTrusted ? [chat] : [])
})
