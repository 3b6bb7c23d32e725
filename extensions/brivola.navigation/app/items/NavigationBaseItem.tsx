import { LanguageContext } from '@app/framework'
import { Image, prefetchImage, type Style, type StyleOf, Text, View } from '@app/kit'
import { kindOf } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { I18n } from 'brivola.i18n/app/I18n'
import { resolveIconSource } from 'brivola.theme/app/icons'
import { useContext } from 'react'
import missingIcon from '../assets/images/missing_icon.png'
import { ext } from '../names'
import { NotificationDot } from './NotificationDot'

const asked = new Set<string>()

/** Loads a picture into the cache before it is drawn. Each picture is requested only once until the app closes. */
export function prefetchOnce(uri: string | undefined) {
  if (!uri || asked.has(uri)) return
  asked.add(uri)
  prefetchImage(uri).catch(error => console.warn('Error pre-fetching NavigationBaseItem image: ', kindOf(error)))
}

/** Looks up the text for a title such as "i18n:start". Other titles are returned unchanged. */
export function getNavigationItemTitle(title = ''): string {
  const [prefix, key, ...rest] = title.split(':')
  if (prefix !== 'i18n' || key === undefined || rest.length) return title
  const path = ext(`baseItem.${key}`)
  return I18n.t(path, { defaultValue: path })
}

export const getShortcutTitle = (shortcut: Pick<Shortcut, 'title'>) => getNavigationItemTitle(shortcut.title)

/** Returns `runTimeTitle`, or else the client's text for this shortcut, or else the title in the configuration. */
export const titleOfItem = (shortcut: Shortcut, runTimeTitle?: string): string =>
  runTimeTitle || I18n.t(ext(`shortcuts.${shortcut.id}`), { defaultValue: getShortcutTitle(shortcut) })

/** Values of an item that can change while the app runs. */
interface NavigationItemConfig {
  title?: string
  hasBadge?: boolean
}

/** The components that draw items. Their style entries all have the same parts, such as `icon` and `text`. */
type ItemOwner = 'TabBarItem' | 'DrawerItem' | 'IconGrid' | 'List' | 'GroupedList' | 'TileGrid' | 'CardList'

export interface NavigationItemProps {
  shortcut: Shortcut
  style: StyleOf<`brivola.navigation.${ItemOwner}`>
  showIcon?: boolean
  showText?: boolean
  onPress?: (shortcut: Shortcut) => void
  navigationItemConfig?: NavigationItemConfig
}

const getShortcutLayoutSettings = (layout: string, { shortcut }: Pick<NavigationItemProps, 'shortcut'>): Style =>
  shortcut.settings?.navigation?.[layout] ?? {}

/** Gives PNG icons the theme's colour. Other pictures keep their own colours. */
function resolveIconProps({ shortcut, style }: Pick<NavigationItemProps, 'shortcut'> & { style: { icon: Style } }) {
  const { tintColor, ...untinted } = style.icon ?? {}
  const isTinted = !shortcut.icon || shortcut.icon.split('.').at(-1) === 'png'
  return {
    style: isTinted && tintColor ? { ...untinted, tintColor } : untinted,
    source: shortcut.icon ? resolveIconSource(shortcut.icon) : missingIcon,
  }
}

const resolveTextProps = ({ style }: NavigationItemProps) => ({
  style: style.text,
  styleName: 'center regular',
  numberOfLines: 1,
  // Limited, because titles on pictures are already large.
  maxFontSizeMultiplier: 1.5,
})

const shouldShowBadge = ({ navigationItemConfig }: NavigationItemProps) => Boolean(navigationItemConfig?.hasBadge)

const renderBadge = ({ style }: NavigationItemProps) => <NotificationDot style={style.notificationBadge} />

function ItemIcon(props: NavigationItemProps) {
  const { source, style } = resolveIconProps(props)
  prefetchOnce((source as { uri?: string } | undefined)?.uri)
  return (
    <View style={{ position: 'relative', alignItems: 'center', justifyContent: 'center', marginTop: style.marginTop ?? 0 }}>
      <Image source={source} style={{ ...style, marginTop: 0 }} />
      {shouldShowBadge(props) ? renderBadge(props) : null}
    </View>
  )
}

/** Lets a long title end in dots. In browsers, it would otherwise be wider than the item. */
const withinItem = { flexShrink: 1, maxWidth: '100%' }

function ItemText({ textProps, ...props }: NavigationItemProps & { textProps: object }) {
  useContext(LanguageContext)
  return (
    <View testID={props.shortcut.id} style={withinItem}>
      <Text {...textProps}>{titleOfItem(props.shortcut, props.navigationItemConfig?.title)}</Text>
      {props.showIcon === false && shouldShowBadge(props) ? renderBadge(props) : null}
    </View>
  )
}

const renderIcon = (props: NavigationItemProps) => (props.showIcon === false ? null : <ItemIcon {...props} />)

const renderText = (props: NavigationItemProps, textProps: object = resolveTextProps(props)) =>
  props.showText ? <ItemText {...props} textProps={textProps} /> : null

/** Functions that draw the parts of a navigation item. Each kind of item only arranges these parts. */
export const NavigationBaseItem = {
  getShortcutLayoutSettings,
  resolveIconProps,
  resolveTextProps,
  shouldShowBadge,
  renderBadge,
  renderIcon,
  renderText,
}
