import { shortcuts } from '@client/shortcuts'
import { makeShortcut, type ShortcutSource } from '../../../../../app/configuration/shortcuts'
import { withNavigation } from './build'

/** Shortcuts that open classic screens here, instead of screens that the server's settings define. */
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

function toClassic([id, source]: [string, ShortcutSource]) {
  const [screen, settings] = classicScreens[id] ?? []
  return makeShortcut(id, screen ? { ...source, screen, settings } : source)
}

const document = withNavigation(Object.entries(shortcuts).map(toClassic))

/** The sample client with classic screens. In development builds, it also has the classic login. */
export const classic = {
  ...document,
  data: {
    ...document.data,
    attributes: { ...document.data.attributes, devBuild: { auth: { login_flow: { enabled: false } } } },
  },
}
