import { bindStyle, lazyPart, View } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { memo, useCallback, useState } from 'react'
import { Dimensions } from 'react-native'
import { getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { ext } from '../names'
import type { HtmlDrawingProps } from './htmlContext'
import { createHtmlDrawing } from './htmlDrawing'
import { openHtmlLink } from './openHtmlLink'

export interface VrelHtmlProps {
  html: string
  /** Variants of the view around the text. */
  styleName?: string
  containerStyle?: any
  /** Text styles by tag, laid over those of the theme. */
  customTagStyles?: Record<string, any>
  baseFontStyle?: any
  /** Takes every pressed link, in place of the app. */
  customHandleLinkPress?: (url: string) => void
  /** Holds the pictures that "attachment" elements name. */
  resource?: { imageAttachments?: { id: string | number; src: string }[] }
  testID?: string
  style?: any
}

const Drawing = lazyPart<HtmlDrawingProps>(async () => createHtmlDrawing(await import('@app/kit/htmlLibrary')))

const nothing = {}

const useApplicationSetting = (name: string): boolean =>
  useSelector(state => Boolean(getVrelSettings(state, 'application')?.[name]))

/** Draws a text that the server sent as HTML in the app's fonts and colours. Its code is loaded with the first such text. */
export const VrelHtml = bindStyle(ext('VrelHtml'))(
  memo((props: VrelHtmlProps) => {
    const { html, styleName = 'md-gutter', containerStyle, customTagStyles = nothing, resource, style, testID } = props
    const disableInternalLinking = useApplicationSetting('disable_internal_link_handling')
    const allowUnderlinedLinks = useApplicationSetting('html_links_underline')
    const [contentWidth] = useState(() => Dimensions.get('window').width - 2 * sidePadding(style.container))
    const [baseStyle] = useState(() => ({ ...style.baseFontStyle, ...props.baseFontStyle }))
    const [leadId] = useState(() => resource?.imageAttachments?.[0]?.id)

    const { customHandleLinkPress } = props
    const openLink = useCallback(
      (href: string) => openHtmlLink(href, { customHandleLinkPress, disableInternalLinking }),
      [customHandleLinkPress, disableInternalLinking],
    )
    return (
      <View styleName={styleName} style={containerStyle} testID={testID}>
        <Drawing
          {...{ html, contentWidth, baseStyle, leadId, customTagStyles, allowUnderlinedLinks, openLink }}
          attachments={resource?.imageAttachments}
          entry={style}
        />
      </View>
    )
  }),
)

const sidePadding = (container: any = nothing): number =>
  container.paddingLeft ?? container.paddingHorizontal ?? container.padding ?? 0
