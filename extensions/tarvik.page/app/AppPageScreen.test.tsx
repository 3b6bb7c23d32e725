import { invalidateAllExcept } from '@app/resources'
import { act, render, screen } from '@testing-library/react-native'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, neverAnswer, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import AppPageScreen from './AppPageScreen'
import { appDidMount, PAGE_DATA_SCHEMA, PAGE_SCHEMA, reducer } from './pages'

// The phone's PDF viewer can't be loaded in tests.
jest.mock('./PageFile', () => ({}))

test('a page for the signed-in customer that was still loading during a login is loaded again', async () => {
  const store = startStore({ 'tarvik.page': { reducer } })
  appDidMount()
  store.signIn({})
  const list = answerWith(200, { data: [{ type: PAGE_DATA_SCHEMA, id: '3', attributes: { user_specific: true } }] })
  serve({ '/app-page/3/': neverAnswer, '/app-page/': list })
  const props = { route: { params: { pageId: '3' } }, navigation: { setOptions: jest.fn() } } as unknown as ScreenProps
  render(
    <Provider store={getStore()}>
      <AppPageScreen {...props} />
    </Provider>,
  )
  await act(async () => undefined)
  const page = answerWith(200, { data: { type: PAGE_SCHEMA, id: '3', attributes: { name: 'Hello Mila' } } })
  serve({ '/app-page/3/': page, '/app-page/': list })
  await act(async () => store.dispatch(invalidateAllExcept([])))
  expect(screen.getByText('HELLO MILA')).toBeTruthy()
})
