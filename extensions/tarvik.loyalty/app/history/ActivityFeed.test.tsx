import { queryClient } from '@app/resources'
import { API_ENDPOINT } from '@app/settings'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { ActivityFeed } from './ActivityFeed'

const wait = () => act(async () => void (await new Promise(resolve => setTimeout(resolve, 50))))

test('pulling the history down also removes an older entry that the client has deleted', async () => {
  const page = (messages: string[], next?: string) =>
    answerWith(200, { next, results: messages.map(message => ({ uuid: message, message, created: '', activity_class: 2 })) })
  serve({ 'page=2': page(['Cake']), 'activity-feed': page(['Coffee'], `${API_ENDPOINT}/activity-feed/?page=2`) })
  startStore().signIn({})
  render(
    <Provider store={getStore()}>
      <QueryClientProvider client={queryClient}>
        <ActivityFeed />
      </QueryClientProvider>
    </Provider>,
  )
  await wait()
  fireEvent(screen.getByTestId('ActivityFeed'), 'endReached')
  await wait()
  expect(screen.getByText('Cake')).toBeTruthy()
  serve({ 'activity-feed': page(['Coffee']) })
  act(() => screen.getByTestId('ActivityFeed').props.refreshControl.props.onRefresh())
  await wait()
  expect(screen.queryByText('Cake')).toBeNull()
  queryClient.clear()
})
