import { type Entries, textFont, variable } from '@app/kit'
import { ext } from '../names'

const button = { flexDirection: 'column', alignItems: 'center', justifyContent: 'center', gap: 0, height: '100%' }

const text = () => ({ ...textFont('normal'), color: variable('brivola.navigation.navBarIconsColor'), fontSize: 12 })

export const navigationBarEntries = {
  // Text and background colour are swapped, so that the customer's points stand out.
  [ext('navigation.PointsNode')]: () => ({
    button,
    points: {
      container: { backgroundColor: variable('featuredColor') },
      pointsText: { color: variable('backgroundColor') },
      icon: { tintColor: variable('backgroundColor') },
    },
  }),
  [ext('navigation.IconNode')]: () => ({
    text: text(),
    button,
    icon: { tintColor: variable('brivola.navigation.navBarIconsColor') },
  }),
  [ext('navigation.CountryFlagNode')]: () => ({
    text: text(),
    button,
    flagIcon: { height: 24, marginRight: 0, marginBottom: 3 },
    flag: { height: 30 },
  }),
  // Without an icon above it, this text has room to grow with the client's other texts.
  [ext('navigation.TextNode')]: () => ({ ...text(), fontSize: 0.8 * variable('text.fontSize') }),
} satisfies Entries
