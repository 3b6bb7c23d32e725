import { shortcuts } from '@client/shortcuts'
import { makeShortcut, type ShortcutSource } from '../../../../../app/configuration/shortcuts'
import { withNavigation } from './build'

/** Classic screens for two shortcuts. In the sample client's own document, these open configured screens. */
const classicScreens: Record<string, [screen: string, settings: object]> = {
  club: [
    'tarvik.loyalty.LoyaltyScreen',
    {
      activityFeedLocation: 'loyalty',
      collectPointsLayout: 'button',
      newAccountLayout: 'no',
      newEditProfileLayout: 'no',
      newHelpSectionLayout: 'yes',
      profileComponentLayout: 'big',
    },
  ],
  account: ['tarvik.loyalty.AccountScreen', { groupId: 'you' }],
}

/** Makes a shortcut. If `classicScreens` has a screen for it, the shortcut opens that one. */
function toClassic([id, source]: [string, ShortcutSource]) {
  const [screen, settings] = classicScreens[id] ?? []
  return makeShortcut(id, screen ? { ...source, screen, settings } : source)
}

const document = withNavigation(Object.entries(shortcuts).map(toClassic))

/** The sample client with classic screens. Development builds also switch to the classic login. */
export const classic = {
  ...document,
  data: {
    ...document.data,
    attributes: { ...document.data.attributes, devBuild: { auth: { login_flow: { enabled: false } } } },
  },
}
