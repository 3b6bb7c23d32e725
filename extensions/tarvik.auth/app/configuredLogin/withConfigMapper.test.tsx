import { loaded } from '@app/resources'
import { render } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from '../../test/startStore'
import { APP_SETTINGS_SCHEMA } from '../state/schemas'
import { withConfigMapper } from './withConfigMapper'

const image = 'https://dorva.example/cup.jpg'

test.each([
  [
    "a text comes from the app's translations",
    'Text',
    { translationKey: 'loginButtonText' },
    { text: 'tarvik.auth.loginButtonText' },
  ],
  ["a client's own text replaces the translation", 'Text', { translationKey: 'loginButtonText', text: 'Hi' }, { text: 'Hi' }],
  ["pictures come from the client's settings", 'ImageSwiper', {}, { images: [image], size: 'large-wide' }],
  [
    "a screen's own pictures replace those of the settings",
    'ImageSwiper',
    { images: ['tea.jpg'] },
    { images: ['tea.jpg'], size: 'large-wide' },
  ],
] as const)('in the configured login, %s', (_, kind, props, expected) => {
  startStore().dispatch(loaded(APP_SETTINGS_SCHEMA, { pictures: [{ image }, {}], login_slider_size: 'large-wide' }))
  jest.spyOn(I18n, 't').mockImplementation(String)
  const draw = jest.fn((_: object) => null)
  const Mapped = withConfigMapper(draw, kind)
  render(
    <Provider store={getStore()}>
      <Mapped {...props} />
    </Provider>,
  )
  expect(draw.mock.lastCall?.[0]).toMatchObject(expected)
})
