import { readdirSync } from 'node:fs'
import { join } from 'node:path'

// Shared set-up of the unit tests.

// Its native part is missing under Jest; the library brings a stand-in.
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))

// Jest takes the icon library's ES modules for plain scripts, so it gets the other build of each icon.
const icons = join(__dirname, '../node_modules/lucide-react-native/dist/cjs/icons')
for (const file of readdirSync(icons)) {
  if (file.endsWith('.js'))
    jest.doMock(`lucide-react-native/icons/${file.slice(0, -3)}`, () => require(join(icons, file)), { virtual: true })
}
