import { act, render, screen } from '@testing-library/react-native'
import { setDateLocale } from 'brivola.i18n/app/dateLocale'
import { createElement } from 'react'
import { nextArticleOf } from './ArticlesScreen'
import { AuthorAndTime, articleTime } from './ArticleViews'

test.each([
  ['an article from three days ago shows "3 days ago"', '2026-05-07T12:00:00Z', '3 days ago'],
  ['an article without a date shows "a few seconds ago"', undefined, 'a few seconds ago'],
  ['an article whose date is null shows "a few seconds ago"', null, 'a few seconds ago'],
  ['an article with the date 0 (1 January 1970) shows no time', '1970-01-01T00:00:00Z', ''],
  ['an article with an unreadable date shows no time', 'soon', ''],
])('%s', (_, time, text) => {
  jest.useFakeTimers({ now: new Date('2026-05-10T12:00:00Z') })
  setDateLocale('en')
  expect(articleTime(time)).toBe(text)
})

test("an article's age stays right while the list is open", () => {
  jest.useFakeTimers({ now: new Date('2026-05-10T12:00:00Z') })
  setDateLocale('en')
  render(createElement(AuthorAndTime, { date: '2026-05-10T10:00:00Z' }))
  expect(screen.getByText('2 hours ago')).toBeTruthy()
  jest.setSystemTime(new Date('2026-05-11T12:00:00Z'))
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.getByText('a day ago')).toBeTruthy()
})

test.each([
  ['an article leads to the next one in the list', 'a', 'b'],
  ['the last article in the list has no next article', 'b', undefined],
  ['a removed article is followed by the first article in the list', 'gone', 'a'],
])('%s', (_, id, next) => {
  expect(nextArticleOf([{ id: 'a' }, { id: 'b' }], { id })?.id).toBe(next)
})
