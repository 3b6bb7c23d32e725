import { de } from '../../extensions/tarvik.loyalty/app/translations/de'
import { documentWithTabs, entry } from '../clientDocument'
import { germanOf } from '../texts'
import { test as base } from './accountTest'

export { expect, samplePassword } from './accountTest'

export const german = germanOf('tarvik.loyalty', de)

const screen = (title: string, name: string) => entry(title, `tarvik.loyalty.${name}`)

/** The account and the form of the profile in both designs, and the password. */
const document = documentWithTabs([
  screen('Konto', 'AccountScreen'),
  screen('Daten', 'MaterialAccountScreen'),
  screen('Klassisch', 'EditProfileScreen'),
  screen('Neu', 'MaterialEditProfileScreen'),
  screen('Passwort', 'PasswordChangeScreen'),
])

/** A customer is signed in and looks at his account. */
export const test = base.extend({
  serverOptions: [{ document }, { scope: 'test' }],
})
