import { theme } from '@client/theme'
import { makeTheme } from '../../../../../app/configuration/makeTheme'

/** A second theme that the same style function draws: only its variables differ. */
export const eveningTheme = makeTheme({
  name: 'evening',
  title: 'Espresso',
  colours: {
    text: 'rgb(246, 240, 222)',
    quietText: 'rgb(190, 180, 158)',
    page: 'rgb(33, 25, 20)',
    surface: 'rgb(52, 41, 34)',
    line: 'rgb(92, 78, 66)',
    accent: 'rgb(140, 172, 86)',
    accentText: 'rgb(168, 200, 114)',
    onAccent: 'rgb(26, 26, 26)',
    button: 'rgb(216, 196, 103)',
    onButton: 'rgb(26, 26, 26)',
    statusBar: 'rgb(59, 39, 29)',
    error: 'rgb(240, 148, 120)',
    errorSurface: 'rgb(92, 40, 30)',
    like: 'rgb(200, 99, 74)',
  },
  font: 'Lato',
  barFont: 'OpenSans',
  variables: { infoColor: 'rgb(104, 182, 228)' },
})

/** The document with both themes. The app follows the device until the customer chooses one. */
export function withEveningTheme({ data, included }: any) {
  const { relationships } = data
  const others = included.filter(({ id }: { id: string }) => id !== eveningTheme.id)
  const themes = [theme, eveningTheme].map(({ type, id }) => ({ type, id }))
  const automatic = { autoSelectEnabled: true, lightThemeId: theme.id, darkThemeId: eveningTheme.id }
  const follow = ({ attributes, ...extension }: any) => ({
    ...extension,
    attributes: { ...attributes, settings: { ...attributes.settings, ...automatic } },
  })
  return {
    data: { ...data, relationships: { ...relationships, themes: { data: themes } } },
    included: [...others.map((item: any) => (item.id === 'brivola.theme' ? follow(item) : item)), eveningTheme],
  }
}
