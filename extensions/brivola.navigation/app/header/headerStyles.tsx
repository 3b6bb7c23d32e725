import { entryOf, type Style } from '@app/kit'
import { ext } from '../names'
import { HeaderBackground, type NavigationBarSettings } from './HeaderBackground'

/** Options of a stack screen's header, as far as the presets fill them. */
export type HeaderOptions = Record<string, any>

export interface HeaderPresets {
  default: HeaderOptions
  clear: HeaderOptions
  noBorder: HeaderOptions
  featured: HeaderOptions
  statusBarStyle: 'dark-content' | 'light-content'
  solidify: () => HeaderOptions
  boxing: () => HeaderOptions
  fade: () => HeaderOptions
}

/** The header presets of the app style; empty until the navigation draws. Read it while drawing, not while loading. */
export let HeaderStyles: HeaderPresets | null = null

const hidden = { color: 'transparent', display: 'none' }

/** A bar image without a title stands alone. */
const hidesTitle = ({ backgroundImage, showTitle, backgroundImageEnabledFirstScreen }: NavigationBarSettings) =>
  Boolean(backgroundImage) && !showTitle && !backgroundImageEnabledFirstScreen

function buildPresets(bar: Style, settings: NavigationBarSettings): HeaderPresets {
  const { container, icon, leftContainer, rightContainer } = bar
  const hiding = hidesTitle(settings) ? hidden : {}
  const title = { ...bar.title, ...hiding }
  const variant = (name: string, part: string): Style => bar[`.${name}`]?.[part] ?? {}
  const background = (style: Style) => () => <HeaderBackground style={style} settings={settings} />

  const standard: HeaderOptions = {
    headerStyle: container,
    headerTitleStyle: title,
    headerTintColor: icon,
    headerLeftContainerStyle: leftContainer,
    headerRightContainerStyle: rightContainer,
    headerBackground: background(container),
  }
  const featuredContainer = { ...container, ...variant('featured', 'container') }
  const solidify = () => ({
    ...standard,
    headerTitleStyle: { ...title },
    headerBackground: background(variant('solidify', 'container')),
  })
  return {
    default: standard,
    clear: {
      ...standard,
      headerStyle: { ...container, ...variant('clear', 'container') },
      headerTitleStyle: { ...title, ...variant('clear', 'title') },
      headerTransparent: true,
      headerBackground: undefined,
    },
    noBorder: { ...standard, headerStyle: { ...container, ...variant('no-border', 'container') } },
    featured: {
      ...standard,
      headerTintColor: { ...icon, ...variant('featured', 'icon') },
      headerStyle: featuredContainer,
      headerTitleStyle: { ...title, ...variant('featured', 'title'), ...hiding },
      headerBackground: background(featuredContainer),
    },
    statusBarStyle: bar.statusBar?.statusBarStyle?.dropdownValue === 'dark' ? 'dark-content' : 'light-content',
    solidify,
    boxing: () => {
      const boxed = { ...container, ...variant('boxing', 'container') }
      return {
        ...standard,
        headerStyle: boxed,
        headerTitleStyle: { ...title, ...variant('boxing', 'title') },
        headerBackground: background(boxed),
      }
    },
    fade: () => ({ ...solidify(), headerBackground: background({ ...variant('solidify', 'container') }) }),
  }
}

export function createNavigatonStyles(theme: Style, navBarSettings: NavigationBarSettings): HeaderPresets | null {
  if (!Object.hasOwn(theme, ext('NavigationBar'))) return null
  HeaderStyles = buildPresets(entryOf(theme, ext('NavigationBar')), navBarSettings)
  return HeaderStyles
}

/** One header from several presets: the later name wins. */
export function composeNavigationStyles(names?: string[]): HeaderOptions {
  if (!names?.length) return {}
  if (!Array.isArray(names)) {
    console.warn('composeNavigationStyles expects to receive array of string stylenames')
    return {}
  }
  return names.reduce<HeaderOptions>((options, name) => {
    const preset = HeaderStyles?.[name as keyof HeaderPresets] as HeaderOptions | (() => HeaderOptions) | undefined
    return { ...options, ...(typeof preset === 'function' ? preset() : preset) }
  }, {})
}
