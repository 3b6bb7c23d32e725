import { openUrl } from '@app/device/links'
import type { AnyProps } from '@app/kit'
import type { Dispatch } from '@app/resources'
import { fetchExternalToken } from 'brivola.application/app/customer/externalToken'
import { mayGetToken, type Whitelist } from 'tarvik.vrelmont/app/links/mayGetToken'
import { navigateToWebviewScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { addTokenPlaceholder, WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER } from 'tarvik.vrelmont/app/links/placeholders'
import { alertFailure } from '../errorTexts'

interface LinkScanProps {
  openInExternalBrowser?: boolean
  webViewProps?: AnyProps
}

/** Opens a scanned web address. Only the client's own pages get the customer's token. */
export const openScannedLink =
  (scanned: string, whitelist: Whitelist, { openInExternalBrowser = false, webViewProps = {} }: LinkScanProps) =>
  async (dispatch: Dispatch): Promise<void> => {
    const url = mayGetToken(scanned, whitelist) ? addTokenPlaceholder(scanned) : scanned
    if (!openInExternalBrowser) return navigateToWebviewScreen({ url, ...webViewProps })
    try {
      const isOpen = await openUrl(url === scanned ? url : await withToken(dispatch, url))
      if (!isOpen) throw new Error('Nothing opens the page')
    } catch (error) {
      alertFailure(error)
    }
  }

async function withToken(dispatch: Dispatch, url: string): Promise<string> {
  const { payload } = await dispatch(fetchExternalToken())
  const token = payload?.external_token
  if (!token) throw new Error('There is no token for the page')
  return url.replace(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER, () => encodeURIComponent(token))
}
