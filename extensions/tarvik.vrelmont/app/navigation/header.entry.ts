import { type Style, variable } from '@app/kit'
import { textFont } from 'tarvik.vethora/app/fonts/textStyle'
import { ext } from '../names'

const button = { flexDirection: 'column', alignItems: 'center', justifyContent: 'center', gap: 0, height: '100%' }

export function navigationBarEntries(): Style {
  const color = variable('brivola.navigation.navBarIconsColor')
  const text = { ...textFont('normal'), color, fontSize: 12 }
  const backgroundColor = variable('backgroundColor')

  return {
    // The customer's points stand out: the page's colour on the featured one.
    [ext('navigation.PointsNode')]: {
      button,
      points: {
        container: { backgroundColor: variable('featuredColor') },
        pointsText: { color: backgroundColor },
        icon: { tintColor: backgroundColor },
      },
    },
    [ext('navigation.IconNode')]: { text, button, icon: { tintColor: color } },
    [ext('navigation.CountryFlagNode')]: {
      text,
      button,
      flagIcon: { height: 24, marginRight: 0, marginBottom: 3 },
      flag: { height: 30 },
    },
    [ext('navigation.TextNode')]: text,
  }
}
