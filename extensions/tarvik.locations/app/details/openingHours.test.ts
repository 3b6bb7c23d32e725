import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { brivola } from '../texts'
import { weekLines } from './openingHours'

beforeAll(() => {
  I18n.translations = getTranslationsFromExtensions({ places: { brivola } })
  I18n.locale = 'en'
})

test('lists every day with its periods, and marks today', () => {
  const open = [
    { day: 'mon', from_hour: '08:00', to_hour: '12:00' },
    { day: 'mon', from_hour: '13:00', to_hour: '18:00' },
    { day: 'tue', from_hour: '08:00' },
    { day: 'holiday', from_hour: '08:00', to_hour: '12:00' },
  ]
  const lines = weekLines({ open }, new Date('2026-12-20T12:00:00'))
  expect(lines).toHaveLength(7)
  expect(lines[0]).toEqual({ text: 'Monday: 08:00-12:00 13:00-18:00', isToday: false })
  expect(lines[1]?.text).toBe('Tuesday: closed')
  expect(lines[6]).toEqual({ text: 'Sunday: closed', isToday: true })
  expect(weekLines({ open: null }, new Date())).toEqual([])
})
