import dayjs from 'dayjs'
import { toDate } from './dates'

const format = 'DD.MM.YYYY'
const day = (date: Date) => dayjs(date).format('YYYY-MM-DD HH')
const inDays = (days: number) => dayjs().add(days, 'day')
const today = inDays(0).format('YYYY-MM-DD 12')

test.each([
  ['31.01.2000', {}, '2000-01-31 12'],
  ['2000-01-31', {}, '2000-01-31 12'],
  ['31.02.2000', {}, today],
  [undefined, {}, today],
  ['', { minDate: inDays(3).format(format) }, inDays(3).format('YYYY-MM-DD 12')],
  ['', { maxDate: inDays(-3).toDate() }, inDays(-3).format('YYYY-MM-DD 12')],
])('for the date "%s" and the limits %j, the date picker opens on %s', (value, bounds, expected) => {
  expect(day(toDate(value, format, bounds))).toBe(expected)
})
