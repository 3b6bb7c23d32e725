import type { ScreenSettings } from '@app/client/settings/configuration'
import { byDevice, IPHONE_X_HOME_INDICATOR_PADDING } from '@app/kit'
import { getRouteParams } from '../routing/routeParams'

/** What the configuration says about a folder's look. */
export type FolderSettings = ScreenSettings

export const settingsOf = (props: object): FolderSettings => getRouteParams(props as any).screenSettings ?? {}

/** The style names that icons and texts bring to every layout. */
export function itemStyleNames({ iconSize, showText, showIcon }: FolderSettings): string {
  return [iconSize && `${iconSize}-icon`, !showText && 'text-hidden', !showIcon && 'icon-hidden'].filter(Boolean).join(' ')
}

/** The style of an item's text in the size that the folder asks for. */
export const textStyle = (style: any, { textSize }: FolderSettings) => ({ ...style.text, ...style[`${textSize}-text`] })

/** A tab bar keeps the content above the home indicator by itself. */
export const homeIndicatorPadding = (isTabBar: boolean): number =>
  isTabBar ? 0 : byDevice({ iPhoneX: IPHONE_X_HOME_INDICATOR_PADDING, iPhoneXR: IPHONE_X_HOME_INDICATOR_PADDING, default: 0 })

export const resolveScrollViewProps = ({ style, isTabBar }: { style: any; isTabBar: boolean }) => ({
  style: { ...style.scrollView },
  contentContainerStyle: { paddingBottom: homeIndicatorPadding(isTabBar) },
})
