import { dev } from '@app/device/dev'
import { Text } from '@app/kit'
import { act } from '@testing-library/react-native'
import { useState } from 'react'
import { openNavigation, shortcut } from '../../test/openNavigation'
import { navigateTo } from '../routing/navigate'
import { useIsHere, useOnReturn, useOnVisit } from './focus'

const seen = jest.fn()
const seenAgain = jest.fn()

const isHere = { home: () => false, form: () => false }
let closeForm = () => {}

function Form() {
  isHere.form = useIsHere()
  return null
}
function Home() {
  const [hasForm, setHasForm] = useState(true)
  closeForm = () => setHasForm(false)
  isHere.home = useIsHere()
  useOnVisit(seen)
  useOnReturn(seenAgain)
  return (
    <>
      <Text>Home</Text>
      {hasForm && <Form />}
    </>
  )
}
const home = shortcut('client.home.Home')
const news = shortcut('client.news.News')
const open = (name: string) => act(async () => navigateTo(`${name}.${name}`))
const leaveAppAndReturn = () =>
  act(async () => {
    dev.appState.set('background')
    dev.appState.set('active')
  })

test('useOnReturn runs when the customer returns to a screen, not on the first visit', async () => {
  openNavigation([home, news], { 'client.home.Home': Home, 'client.news.News': () => null })
  await act(async () => {})
  const looks: number[][] = []
  for (const step of [() => open(news.id), leaveAppAndReturn, () => open(home.id), leaveAppAndReturn]) {
    await step()
    looks.push([seenAgain.mock.calls.length, seen.mock.calls.length])
  }
  expect(looks).toEqual([
    [0, 1],
    [0, 1],
    [1, 2],
    [2, 3],
  ])
})

test('the function from useIsHere returns false after the customer has left the screen', async () => {
  openNavigation([home, news], { 'client.home.Home': Home, 'client.news.News': () => null })
  await act(async () => {})
  const looks: boolean[][] = []
  for (const step of [() => {}, () => open(news.id), () => open(home.id), () => act(async () => closeForm())]) {
    await step()
    looks.push([isHere.home(), isHere.form()])
  }
  expect(looks).toEqual([
    [true, true],
    [false, false],
    [true, true],
    [true, false],
  ])
})
