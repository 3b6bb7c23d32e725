import { act, fireEvent, screen } from '@testing-library/react-native'
import { asSecret } from 'brivola.navigation/app/routing/routeParams'
import { answerWith, serve } from '../../test/fakeServer'
import { openedWith, showScreen } from '../../test/showScreen'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { brivola } from '../texts'
import MagicLinkModal from './MagicLinkModal'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

test('only the newest login link is used to sign in', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  registerResources()
  const fetch = serve({ '/users/magic-link/': answerWith(500) })
  const modal = (token: string) => <MagicLinkModal {...openedWith({ link: asSecret({ token }) })} />
  showScreen(modal('first'), { 'tarvik.auth': { reducer, brivola } })
  screen.rerender(modal('second'))
  fireEvent.press(screen.getByTestId('tosModal.checkbox'))
  await act(async () => fireEvent.press(screen.getByTestId('tosModal.acceptButton')))
  expect(JSON.stringify(fetch.mock.calls)).toContain('second')
  expect(JSON.stringify(fetch.mock.calls)).not.toContain('first')
})
