import { de } from '../../extensions/tarvik.loyalty/app/translations/de'
import { documentWithTabs, entry } from '../clientDocument'
import { germanOf } from '../texts'
import { test as base } from './accountTest'

export { expect, samplePassword } from './accountTest'

export const german = germanOf('tarvik.loyalty', de)

const screen = (title: string, name: string, settings = {}) => entry(title, `tarvik.loyalty.${name}`, { settings })

/** Tabs for the account and the profile form, each in an old and a new design, and for an account screen made by the client. */
const document = documentWithTabs([
  screen('Konto', 'AccountScreen'),
  screen('Daten', 'MaterialAccountScreen'),
  screen('Klassisch', 'EditProfileScreen'),
  screen('Neu', 'MaterialEditProfileScreen'),
  screen('Bereich', 'GenericScreen', { configurationKey: 'account_screen' }),
])

/** The app's first tab shows the customer's account. */
export const test = base.extend({
  serverOptions: [{ document }, { scope: 'test' }],
})
