import { act, screen } from '@testing-library/react-native'
import { useLayoutEffect } from 'react'
import { PanGestureHandler } from 'react-native-gesture-handler'
import { openNavigation, shortcut } from '../../test/openNavigation'
import { ICON_GRID } from '../names'
import { navigateTo } from './navigate'
import { allowSwipeBack } from './swipeBack'

const canSwipeBack = () => screen.UNSAFE_getAllByType(PanGestureHandler).some(({ props }) => props.enabled)

test('a screen that forbids the swipe back also forbids it for the folders around it', async () => {
  jest.useFakeTimers()
  const page = shortcut('client.page.Page')
  const folder = shortcut('client.folder.Folder', { children: [page] })
  let allow = (_isAllowed: boolean) => {}
  function Page({ navigation }: any) {
    allow = isAllowed => allowSwipeBack(navigation, isAllowed)
    useLayoutEffect(() => allow(false), [])
    return null
  }
  openNavigation([folder], { [ICON_GRID]: () => null, [folder.id]: () => null, [page.id]: Page }, { layout: ICON_GRID })
  await act(async () => navigateTo<string>(`${folder.id}.${folder.id}`))
  expect(canSwipeBack()).toBe(true)
  await act(async () => navigateTo<string>(`${page.id}.${page.id}`))
  expect(canSwipeBack()).toBe(false)
  await act(async () => allow(true))
  expect(canSwipeBack()).toBe(true)
})
