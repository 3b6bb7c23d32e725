import { openUrl } from '@app/device/links'
import { lazyPart, memoWithTexts } from '@app/framework'
import { bindStyle, type Style, type Styled, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useCallback, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { markAsFrom } from '../links/fromOutside'
import { navigateToWebviewScreen } from '../links/openScreen'
import { withLanguage, withoutPlaceholders } from '../links/placeholders'
import { webPage } from '../links/webPage'
import { ext } from '../names'
import type { HtmlDrawingProps } from './htmlRenderers'

export interface VrelHtmlProps {
  html: string
  /** Style variants of the view around the text. */
  styleName?: string
  containerStyle?: Style
  /** Text styles by tag. They override the theme's. */
  customTagStyles?: Style
  baseFontStyle?: Style
  /** If set, pressing a link calls this function, and doesn't open the link. */
  customHandleLinkPress?: (url: string) => void
  /** The record that contains the text, and the pictures for the text's "attachment" elements. */
  resource?: { imageAttachments?: { id: string | number; src: string }[] }
  testID?: string
}

const Drawing = lazyPart<HtmlDrawingProps>(async () => {
  const [{ createHtmlDrawing }, library] = await Promise.all([import('./htmlDrawing'), import('@app/kit/htmlLibrary')])
  return createHtmlDrawing(library)
})

/** Loads the code for HTML texts early, so that a dialog doesn't open before its text can be shown. */
export const preloadHtml = () => Drawing.preload().catch(() => {})

const nothing = {}

const useApplicationSetting = (name: 'disable_internal_link_handling' | 'html_links_underline'): boolean =>
  useSelector(state => Boolean(getVrelSettings(state, 'application')?.[name]))

/** Draws an HTML text in the app's fonts and colours. The HTML library is loaded when the first text is drawn. */
export const VrelHtml = bindStyle(ext('VrelHtml'))(
  memoWithTexts((props: VrelHtmlProps & Styled<'tarvik.vrelmont.VrelHtml'>) => {
    const { html, styleName = 'md-gutter', containerStyle, customTagStyles = nothing, resource, style, testID } = props
    const disableInternalLinking = useApplicationSetting('disable_internal_link_handling')
    const allowUnderlinedLinks = useApplicationSetting('html_links_underline')
    const contentWidth = useWindowDimensions().width - 2 * sidePadding(style.container)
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

const sidePadding = (container: Style = nothing): number =>
  container.paddingLeft ?? container.paddingHorizontal ?? container.padding ?? 0

interface LinkSettings {
  customHandleLinkPress?: (url: string) => void
  /** Opens web pages in the browser instead of the app. */
  disableInternalLinking: boolean
}

/**
 * Opens a link. Does nothing if the link has no usable address, for example because it leads to another place in the same text.
 */
export function openHtmlLink(href: string, { customHandleLinkPress, disableInternalLinking }: LinkSettings): void {
  const params = markAsFrom('texts', { url: href, ignoreLoginProtection: true })
  const { address } = webPage(params)
  if (!address) return
  if (customHandleLinkPress) customHandleLinkPress(withLanguage(address))
  else if (disableInternalLinking) void openUrl(withoutPlaceholders(address), true)
  else navigateToWebviewScreen(params)
}
