import dayjs from 'dayjs'
import { toDate } from './dates'

const format = 'DD.MM.YYYY'
const day = (date: Date) => dayjs(date).format('YYYY-MM-DD HH')
const inDays = (days: number) => dayjs().add(days, 'day')
const today = inDays(0).format('YYYY-MM-DD 12')

test.each([
  ["the date picker opens on the field's date", '31.01.2000', {}, '2000-01-31 12'],
  ["the date picker opens on the field's date, even if it is in the server's format", '2000-01-31', {}, '2000-01-31 12'],
  ["the date picker opens on today if the field's date doesn't exist", '31.02.2000', {}, today],
  ['the date picker opens on today if the field is empty', undefined, {}, today],
  [
    'the date picker opens on the earliest allowed date if today is too early',
    '',
    { minDate: inDays(3).format(format) },
    inDays(3).format('YYYY-MM-DD 12'),
  ],
  [
    'the date picker opens on the latest allowed date if today is too late',
    '',
    { maxDate: inDays(-3).toDate() },
    inDays(-3).format('YYYY-MM-DD 12'),
  ],
])('%s', (_, value, bounds, expected) => {
  expect(day(toDate(value, format, bounds))).toBe(expected)
})
