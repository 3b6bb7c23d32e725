import { setDateLocale } from 'brivola.i18n/app/dateLocale'
import { nextArticleOf } from './ArticlesScreen'
import { articleTime } from './ArticleViews'

test.each([
  ['2026-05-07T12:00:00Z', '3 days ago'],
  [undefined, 'a few seconds ago'],
  [null, 'a few seconds ago'],
  ['1970-01-01T00:00:00Z', ''],
  ['soon', ''],
])('for an article from %s, the screen shows the time "%s"', (time, text) => {
  jest.useFakeTimers({ now: new Date('2026-05-10T12:00:00Z') })
  setDateLocale('en')
  expect(articleTime(time)).toBe(text)
})

test.each([
  ['a', 'b'],
  ['b', undefined],
  ['gone', 'a'],
])('the article that follows "%s" in the list is "%s"', (id, next) => {
  expect(nextArticleOf([{ id: 'a' }, { id: 'b' }], { id })?.id).toBe(next)
})
