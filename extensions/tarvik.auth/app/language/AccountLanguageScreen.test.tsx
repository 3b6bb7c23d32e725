import { languageConfig } from '@app/settings'
import { render } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from '../../test/startStore'
import { setAccessToken } from '../state/actions'
import { brivola } from '../texts'
import AccountLanguageScreen from './AccountLanguageScreen'

test.each([
  [
    "visitors can only choose a language of their country, because the app's next start would change any other back",
    false,
    'AT',
    1,
  ],
  ['visitors can choose any language if their country has none of its own', false, 'CH', 2],
  ['signed-in customers can choose any language', true, 'AT', 2],
])('%s', async (_, isSignedIn, cca2, expected) => {
  I18n.translations = getTranslationsFromExtensions({ auth: { brivola } })
  jest.replaceProperty(languageConfig, 'supported_languages', ['de', 'en'])
  const store = startStore()
  store.setSettings({ auth: { setup_screen: { enabled: true, countries_config: { AT: { locales: ['de'] } } } } })
  await AsyncStorageUtils.setItem('current_country', { cca2 })
  if (isSignedIn) store.dispatch(setAccessToken('token'))
  const screen = await render(
    <Provider store={getStore()}>
      <AccountLanguageScreen />
    </Provider>,
  )
  expect(screen.getAllByTestId(/^item\./)).toHaveLength(expected)
})
