import { act, fireEvent, screen } from '@testing-library/react-native'
import { AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { StyleSheet } from 'react-native'
import { openNavigation, shortcut } from '../../test/openNavigation'
import { CARD_LIST, LIST } from '../names'
import { getCurrentRoute } from '../routing/container'
import CardList from './CardList'
import List from './FolderList'

const News = () => null
const screens = { [LIST]: List, [CARD_LIST]: CardList, 'client.news.News': News }
const news = shortcut('client.news.News')

/** Opens an app on a small phone. Its main navigation is a folder with the given layout. */
function openFolder(layout: string, children: Shortcut[], settings: object = {}, hidden: string[] = []) {
  openNavigation(children, screens, { layout, settings, hidden })
  const folder = screen.queryByTestId('folder')
  if (folder) fireEvent(folder, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 375, height: 600 } } })
}

test.each([
  ['a card of medium height is half as high as the screen is wide', 'medium', 187.5],
  ['a card whose height setting is unknown is as high as the screen is wide', 'unknown', 375],
])('%s', (_, cardHeight, expected) => {
  openFolder(CARD_LIST, [news], { cardHeight })
  expect(StyleSheet.flatten(screen.getByRole('button', { name: 'News' }).props.style).height).toBe(expected)
})

test.each([
  ['titles on a background picture have a shadow', 'https://cdn.example/cup.png', 'rgba(0, 0, 0, 0.5)'],
  ['titles without a background picture have no shadow', undefined, 'transparent'],
])('%s', (_, backgroundImage, expected) => {
  openFolder(LIST, [news], { backgroundImage })
  expect(StyleSheet.flatten(screen.getByText('News').props.style).textShadowColor).toBe(expected)
})

test('pressing a folder item reports it to analytics, then opens its screen', async () => {
  const events: string[] = []
  const note = ({ eventName }: { eventName: string }) => events.push(`${eventName} on ${getCurrentRoute()?.name}`)
  AnalyticsManager.addObserver(note)
  openFolder(LIST, [news])
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'News' })))
  AnalyticsManager.removeObserver(note)
  expect(events[0]).toBe('nav_sub_item_click on root_layout')
  expect(getCurrentRoute()?.name).toBe(news.id)
})

test('a folder shows no "empty" message if all its items are hidden', () => {
  openFolder(LIST, [])
  expect(screen.queryByTestId('screen.subNavigation')).toBeNull()
  screen.unmount()
  openFolder(LIST, [news], {}, [news.id])
  expect(screen.getByTestId('screen.subNavigation')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'News' })).toBeNull()
})
