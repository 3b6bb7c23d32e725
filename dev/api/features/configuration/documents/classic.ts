import { shortcuts } from '../../../../../app/configuration/shortcuts'
import { shortcut, withNavigation } from './build'

type Entry = (typeof shortcuts)[number]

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
function toClassic(entry: Entry) {
  const [screen, settings] = classicScreens[entry.id] ?? []
  if (!screen) return entry
  const { attributes } = shortcut(entry.id, entry.attributes.title, screen, { settings })
  return { ...entry, attributes: { ...attributes, icon: entry.attributes.icon } }
}

const document = withNavigation(shortcuts.map(toClassic))

/** The sample client with the classic screens. A development build also takes the classic login from it. */
export const classic = {
  ...document,
  data: {
    ...document.data,
    attributes: { ...document.data.attributes, devBuild: { auth: { login_flow: { enabled: false } } } },
  },
}
