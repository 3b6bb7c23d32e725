import { dev } from '@app/device/dev'
import { Text } from '@app/kit'
import { act } from '@testing-library/react-native'
import { openNavigation, shortcut } from '../../test/openNavigation'
import { navigateTo } from '../routing/navigate'
import { useSeenAgain } from './focus'

const seenAgain = jest.fn()

function Home() {
  useSeenAgain(seenAgain)
  return <Text>Home</Text>
}
const home = shortcut('client.home.Home')
const news = shortcut('client.news.News')
const open = (name: string) => act(async () => navigateTo(`${name}.${name}`))
const leaveAppAndReturn = () =>
  act(async () => {
    dev.appState.set('background')
    dev.appState.set('active')
  })

test('a screen hears that the customer looks at it again, not of the first look nor while another one is in front', async () => {
  openNavigation([home, news], { 'client.home.Home': Home, 'client.news.News': () => null })
  await act(async () => {})
  const looks: number[] = []
  for (const step of [() => open(news.id), leaveAppAndReturn, () => open(home.id), leaveAppAndReturn]) {
    await step()
    looks.push(seenAgain.mock.calls.length)
  }
  expect(looks).toEqual([0, 0, 1, 2])
})
