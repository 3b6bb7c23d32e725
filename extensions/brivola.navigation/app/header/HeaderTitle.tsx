import { AnimatedText } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { I18n } from 'brivola.i18n/app/I18n'
import { LocalizationContext } from 'brivola.i18n/app/LocalizationProvider'
import { useContext, useRef } from 'react'
import { ext } from '../names'

interface HeaderTitleProps {
  style?: any
  /** The title that the navigator worked out for the screen. */
  title?: string
  shortcut?: Shortcut
}

/** A title that the screen sets after it was drawn wins over the shortcut's. */
export function HeaderTitle({ style, title = '', shortcut }: HeaderTitleProps) {
  useContext(LocalizationContext)
  const firstTitle = useRef(title)
  const isManual = useRef(false)
  if (title !== firstTitle.current) isManual.current = true
  const ofShortcut = shortcut && I18n.t(ext(`shortcuts.${shortcut.id}`), { defaultValue: shortcut.title })
  const text = isManual.current ? title : (ofShortcut ?? title)
  return (
    <AnimatedText accessibilityRole="header" numberOfLines={1} style={style}>
      {text.toUpperCase()}
    </AnimatedText>
  )
}
