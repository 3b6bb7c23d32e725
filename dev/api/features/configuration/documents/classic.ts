import { shortcuts } from '@client/shortcuts'
import { makeShortcut, type ShortcutSource } from '../../../../../app/configuration/shortcuts'
import { withNavigation } from './build'

/** What these two open in the sample client's own document, the client puts together in his settings. */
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

/** Its title and its entries stay. */
function toClassic([id, source]: [string, ShortcutSource]) {
  const [screen, settings] = classicScreens[id] ?? []
  return makeShortcut(id, screen ? { ...source, screen, settings } : source)
}

const document = withNavigation(Object.entries(shortcuts).map(toClassic))

/** The sample client with the classic screens. A development build also takes the classic login from it. */
export const classic = {
  ...document,
  data: {
    ...document.data,
    attributes: { ...document.data.attributes, devBuild: { auth: { login_flow: { enabled: false } } } },
  },
}
