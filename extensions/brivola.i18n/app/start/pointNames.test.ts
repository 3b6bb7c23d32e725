import { getStore } from 'brivola.redux/app/store'
import { startStore } from 'tarvik.auth/test/startStore'
import { I18n } from '../I18n'
import { addPointNames } from './pointNames'

test("texts use the client's name for points, or else the default name in the current language", () => {
  const store = startStore()
  const name = (point_name_plural: string) => store.setSettings({ loyalty: { point_name_plural } })
  const named = (defaultPointNamePlural: string) => ({
    text: 'Your {{pointNamePlural}}',
    tarvik: { loyalty: { defaultPointNamePlural } },
  })
  I18n.translations = { en: named('points'), de: named('Punkte') }
  I18n.locale = 'en'

  name('Sterne')
  addPointNames(getStore())
  expect(I18n.t('text')).toBe('Your Sterne')
  name('stars')
  expect(I18n.t('text')).toBe('Your stars')
  name('coins')
  expect(I18n.t('text')).toBe('Your coins')
  name('')
  expect(I18n.t('text')).toBe('Your points')
  I18n.locale = 'de'
  expect(I18n.t('text')).toBe('Your Punkte')
})
