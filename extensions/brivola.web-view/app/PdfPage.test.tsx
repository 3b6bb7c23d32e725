import { render, screen } from '@testing-library/react-native'
import { MODAL, NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import * as container from 'brivola.navigation/app/routing/container'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { startStore } from 'tarvik.auth/test/startStore'
import { PdfPage } from './PdfPage'
import './screens'

// The phone's PDF viewer can't be loaded in tests.
jest.mock('@app/device/pdf', () => ({ PdfView: 'PdfView' }))

test.each([
  ['a link in a PDF file opens its page', false, NAV_APP_SCREENS_STACK],
  ['a link in the terms opens its page over the login, which stays open', true, MODAL],
])('%s', (_, isLogin, stack) => {
  globalThis.devDevice = { platform: { os: 'ios' } }
  startStore()
  jest.spyOn(container, 'isOpen').mockReturnValue(isLogin)
  const open = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
  render(<PdfPage url="https://dorva.example/terms.pdf" />)
  screen.UNSAFE_getByType('PdfView' as any).props.onLink('https://partner.example/')
  const page = expect.objectContaining({ url: 'https://partner.example/', ignoreLoginProtection: true })
  expect(open).toHaveBeenCalledWith(stack, page, expect.stringMatching('web-view.WebViewScreen'))
})
