import { extensionSettings } from './extensions'
import { fonts } from './fonts'
import { rootId, shortcuts } from './shortcuts'
import { theme } from './theme'

const clientId = '6f1f7c1e-4d5a-4b1b-9c59-0d0a7ac0ffee'

const extensions = Object.entries(extensionSettings).map(([id, settings]) => ({
  type: 'brivola.core.extensions',
  id,
  attributes: { settings },
}))

const identify = ({ type, id }: { type: string; id: string }) => ({ type, id })

/** What this client's app consists of: extensions, navigation, theme and fonts. The app starts with it unless an update applies. */
export const configuration = {
  data: {
    type: 'brivola.core.configuration',
    id: clientId,
    attributes: { configurationType: 'production' },
    relationships: {
      extensions: { data: extensions.map(identify) },
      platform: { data: { type: 'brivola.core.platform-installations', id: 'a4d0c1b27e5f4830916c2a00' } },
      navigation: { data: [{ type: 'brivola.core.shortcuts', id: rootId }] },
      screens: { data: [] },
      application: { data: { type: 'brivola.core.applications', id: clientId } },
      activeTheme: { data: identify(theme) },
      themes: { data: [identify(theme)] },
      fonts: { data: fonts.map(identify) },
    },
  },
  included: [...extensions, ...shortcuts, theme, ...fonts],
}
