import { theme } from '../../../../../app/configuration/theme'

const evening: Record<string, string> = {
  'rgb(255, 255, 255)': 'rgb(52, 41, 34)',
  'rgb(238, 234, 209)': 'rgb(33, 25, 20)',
  'rgb(26, 26, 26)': 'rgb(246, 240, 222)',
  'rgb(96, 88, 74)': 'rgb(190, 180, 158)',
  'rgb(214, 207, 176)': 'rgb(92, 78, 66)',
  'rgb(78, 107, 48)': 'rgb(168, 200, 114)',
  'rgb(176, 58, 30)': 'rgb(240, 148, 120)',
  '#0284C7': 'rgb(104, 182, 228)',
  'rgb(74, 74, 74)': 'rgb(210, 202, 182)',
  'rgb(39, 26, 107)': 'rgb(210, 202, 182)',
  '#000000': 'rgb(246, 240, 222)',
  '#222222': 'rgb(246, 240, 222)',
  '#888888': 'rgb(190, 180, 158)',
  '#FDE7E2': 'rgb(92, 40, 30)',
}

/** What lies on gold, green or a picture looks the same by day and by night. */
const unchanged =
  /navBarText|[bB]uttonText$|subNavItemColor|Overlay|navigationListItem|mainNavSelected|featuredNavBar|SubmitButtonText|ActiveText/

function darken(value: unknown, key = ''): any {
  if (unchanged.test(key)) return value
  if (typeof value === 'string') return evening[value] ?? value
  if (!value || typeof value !== 'object') return value
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, darken(entry, name)]))
}

const variables = darken(theme.attributes.settings.variables)

/** A second theme that the same style function draws: only its variables differ. */
export const eveningTheme = {
  ...theme,
  id: 'tarvik.vethora.evening',
  attributes: {
    ...theme.attributes,
    name: 'evening',
    title: 'Espresso',
    settings: {
      variables: {
        ...variables,
        // Shadows don't show on a dark page: cards and messages stand out by their colour.
        paperColor: 'rgb(52, 41, 34)',
        // Also the track of progress bars.
        shadowColor: 'rgba(246, 240, 222, 0.2)',
        statusBarStyle: { dropdownValue: 'light' },
        // The theme picker writes in the colour of button labels, here on the dark page instead of on gold.
        brivola: { ...variables.brivola, theme: { primaryButtonText: { color: variables.text.color } } },
      },
    },
  },
}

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
