import { platform } from '@app/device/platform'
import { LanguageContext } from '@app/framework'
import { AnimatedText, Button, Icon, type Style, Subtitle, View } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { usePageTitle } from 'brivola.application/app/PageTitle'
import { useContext, useEffect } from 'react'
import { titleOfItem } from '../items/NavigationBaseItem'
import { t } from '../texts'
import { nameWindow } from '../views/windowTitle'

interface HeaderButtonProps {
  onPress?: () => void
  /** Despite its name, this is a style record, not a colour: headers pass the style of their icons to their buttons. */
  tintColor?: Style
}

const touchArea = { top: 10, bottom: 10, left: 10, right: 10 }

export interface HeaderIconButtonProps extends HeaderButtonProps {
  iconName: string
  accessibilityLabel?: string
}

export const HeaderIconButton = ({ onPress, tintColor, iconName, accessibilityLabel }: HeaderIconButtonProps) => (
  <Button
    styleName="clear tight"
    testID={`button.header.${iconName}`}
    hitSlop={touchArea}
    accessibilityLabel={accessibilityLabel}
    onPress={onPress}
  >
    <Icon name={iconName} style={tintColor} />
  </Button>
)

type Replaceable = HeaderButtonProps & { iconName?: string }

export const HeaderBackButton = (props: Replaceable) => (
  <HeaderIconButton iconName="back" {...props} accessibilityLabel={t('headerBackButtonLabel')} />
)

export const HeaderCloseButton = (props: Replaceable) => (
  <HeaderIconButton iconName="close" {...props} accessibilityLabel={t('headerCloseButtonLabel')} />
)

export const HeaderTextButton = ({ onPress, tintColor, title }: HeaderButtonProps & { title: string }) => (
  <Button styleName="clear tight" hitSlop={touchArea} accessibilityLabel={title} onPress={onPress}>
    <Subtitle style={{ color: tintColor?.color }}>{title}</Subtitle>
  </Button>
)

interface HeaderTitleProps {
  style?: Style
  title?: string
  shortcut?: Shortcut
  /** Returns the screen's default title. Used if there is neither a `title` nor a `shortcut`. */
  registeredTitle?: () => string
}

/** Shows the title that the screen has set, or else the shortcut's title in the customer's language. */
export function HeaderTitle({ style, title = '', shortcut, registeredTitle }: HeaderTitleProps) {
  useContext(LanguageContext)
  const text = shortcut && (!title || title === shortcut.title) ? titleOfItem(shortcut) : title || registeredTitle?.() || ''
  return (
    <TitleText label={text} style={style}>
      {usePageTitle(text)}
    </TitleText>
  )
}

interface TitleTextProps {
  style?: Style
  /** The title that screen readers read. */
  label: string
  children?: string
}

/** Draws a header's title. If the header shows a picture instead, the title is only there for screen readers. */
export function TitleText({ style, label, children }: TitleTextProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the window is named again when the screen gets another title
  useEffect(nameWindow, [label])
  if (!label) return null
  return style?.display === 'none' ? (
    <View accessible accessibilityRole="header" aria-level={1} accessibilityLabel={label} style={point} />
  ) : (
    <AnimatedText
      accessibilityRole="header"
      aria-level={1}
      accessibilityLabel={label}
      // As in other apps, the phone's text size doesn't apply to headers.
      allowFontScaling={false}
      numberOfLines={1}
      style={style}
      {...(isHost.test(label) && cutAtStart)}
    >
      {isHost.test(label) && platform.browser ? <AnimatedText {...{ style, ...asWritten }}>{children}</AnimatedText> : children}
    </AnimatedText>
  )
}

const point = { width: 1, height: 1 }

const isHost = /^[^\s/]+\.[^\s/.]+\.?$/
/** Truncates a long host name at its start: the end shows who owns the page. Phones need `ellipsizeMode`, browsers `dir`. */
const cutAtStart = { ellipsizeMode: 'head', dir: 'rtl' } as const
const asWritten = { dir: 'ltr' }
