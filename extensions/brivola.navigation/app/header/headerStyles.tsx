import { type AnyProps, entryOf, Image, legibleColour, type Style, View, variable } from '@app/kit'
import { LinearGradient } from 'expo-linear-gradient'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { seenBehind } from '../look/variables'
import { ext } from '../names'

export type HeaderOptions = AnyProps

interface HeaderPresets {
  default: HeaderOptions
  clear: HeaderOptions
  noBorder: HeaderOptions
  featured: HeaderOptions
  statusBarStyle: 'dark-content' | 'light-content'
  statusBarColor?: string
  /** A header without the client's picture, for pages that are not the client's own. */
  titled: () => HeaderOptions
  /** A dark gradient on top of a picture, so that light buttons stay readable. */
  shaded: () => HeaderOptions
  /** A solid background, once the page has been scrolled past its picture. */
  solidify: () => HeaderOptions
  boxing: () => HeaderOptions
  fade: () => HeaderOptions
}

/** The header presets of the current theme. They are null until the navigation renders, so read them only while rendering. */
export let HeaderStyles: HeaderPresets | null = null

export interface NavigationBarSettings {
  backgroundImage?: string
  showTitle?: boolean
  /** Shows the picture only in the app's root folder and on pages of the client's content. */
  backgroundImageEnabledFirstScreen?: boolean
  fitContainer?: boolean
}

interface PictureSettings extends NavigationBarSettings {
  alwaysShow?: boolean
}

interface HeaderBackgroundProps {
  style?: Style
  settings?: PictureSettings
}

const showsPicture = ({ backgroundImage, backgroundImageEnabledFirstScreen, alwaysShow }: PictureSettings) =>
  Boolean(backgroundImage) && (alwaysShow || !backgroundImageEnabledFirstScreen)

const STATUS_BAR_OF_OLD_PHONES = 20

function useTopPadding() {
  const { top } = useSafeAreaInsets()
  return top === STATUS_BAR_OF_OLD_PHONES ? top : Math.max(0, top - 10)
}

export function HeaderBackground({ style, settings = {} }: HeaderBackgroundProps) {
  const paddingTop = useTopPadding()
  const { backgroundImage, fitContainer } = settings
  if (!style && !backgroundImage) return null
  const { gradient, ...container } = style ?? {}
  const { colors, locations, ...gradientContainer } = gradient ?? {}
  const showImage = showsPicture(settings)
  // The picture starts where the phone's status bar ends. The status bar has its own background.
  const aboveImage = { paddingTop, backgroundColor: HeaderStyles?.statusBarColor ?? container.backgroundColor }
  return (
    <View style={{ flex: 1, ...container, ...(showImage && aboveImage) }}>
      {showImage ? (
        <Image
          source={{ uri: backgroundImage }}
          resizeMode={fitContainer ? 'cover' : 'contain'}
          // Otherwise, Android halves pictures that are wider than 2048 px, and the client's logo would be blurred.
          resizeMethod="none"
          style={{ width: '100%', height: '100%' }}
        />
      ) : null}
      {gradient ? (
        <View style={gradientContainer}>
          <LinearGradient colors={colors} locations={locations} style={{ flex: 1 }} />
        </View>
      ) : null}
    </View>
  )
}

const hidden = { color: 'transparent', display: 'none' }

/** Returns a header that shows the client's picture instead of a title. Only screen readers still read the title. */
export const pictureBar = (settings: NavigationBarSettings): HeaderOptions | undefined =>
  settings.backgroundImage
    ? {
        headerBackground: () => (
          <HeaderBackground style={HeaderStyles?.default.headerStyle} settings={{ ...settings, alwaysShow: true }} />
        ),
        headerTitleStyle: hidden,
        headerTintColor: HeaderStyles?.default.headerTintColor,
      }
    : undefined

/** Darkens a picture, so that light buttons stay readable. */
const shade = { gradient: { flex: 1, colors: ['rgba(0,0,0,0.65)', 'rgba(0,0,0,0.5)', 'rgba(0,0,0,0)'], locations: [0, 0.65, 1] } }

function buildPresets(bar: Style, settings: NavigationBarSettings): HeaderPresets {
  const { container, icon, leftContainer, titleContainer, rightContainer } = bar
  const hiding = showsPicture(settings) && !settings.showTitle ? hidden : {}
  const title = { ...bar.title, ...hiding }
  const variant = (name: string, part: string): Style => bar[`.${name}`]?.[part] ?? {}
  const background = (style: Style) => () => <HeaderBackground style={style} settings={settings} />

  const standard: HeaderOptions = {
    headerStyle: container,
    headerTitleStyle: title,
    headerTintColor: icon,
    headerLeftContainerStyle: leftContainer,
    headerTitleContainerStyle: titleContainer,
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
    statusBarColor: bar.statusBar?.backgroundColor,
    titled: () => ({
      ...standard,
      headerTitleStyle: bar.title,
      headerBackground: () => <HeaderBackground style={container} />,
    }),
    shaded: () => ({
      headerTintColor: { ...icon, color: variable('imageOverlayTextColor') },
      headerTitleStyle: hidden,
      headerBackground: () => <HeaderBackground style={shade} />,
    }),
    solidify,
    boxing: () => {
      const boxed = { ...container, ...variant('boxing', 'container') }
      // The background has the colour of the usual header's line, which is often also that of its icons. A picture covers it.
      const behind = seenBehind(boxed.backgroundColor)
      const legible = (style: Style) =>
        showsPicture(settings) ? style : { ...style, color: legibleColour(behind, style.color, bar.title.color) }
      return {
        ...standard,
        headerTintColor: legible(icon),
        headerStyle: boxed,
        headerTitleStyle: legible({ ...title, ...variant('boxing', 'title') }),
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

/** Combines several presets into one header. Later names override earlier ones. */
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
