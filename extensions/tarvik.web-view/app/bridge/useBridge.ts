import { originOf, pageAddress } from '@app/device/links'
import type { Page } from '@app/device/web-view'
import { kindOf } from '@app/resources'
import { isApiUrl } from '@app/settings'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { getStore } from 'brivola.redux/app/store'
import { type RefObject, useCallback, useRef } from 'react'
import { isClientPage } from 'tarvik.vrelmont/app/links/webPage'
import { processMessage } from './processMessage'

interface BridgeOptions {
  page: RefObject<Page | null>
  /** The address with which the screen was opened. */
  address: string
  /** Whether the page may get the customer's data, as decided by `webPage`. */
  mayKnowCustomer: boolean
  /**
   * Whether pages on the API's host may use the values that the client's pages have stored. Not if a link has opened the page: it
   * may be a file that somebody has uploaded there.
   */
  mayShareStorage?: boolean
  /** Whether the page may open other apps, such as WhatsApp, as decided by `webPage`. */
  mayOpenApps?: boolean
  /** Whether the shortcut's settings allow its page to get the token and the customer's data. */
  injectUserAccessToken?: boolean
}

/**
 * Returns the handler for a page's requests. The response goes only to the page that sent the request, not to one that has
 * replaced it in the meantime.
 */
export function useBridge(options: BridgeOptions) {
  const isHere = useIsHere()
  const latest = useRef(options)
  latest.current = options
  return useCallback(
    async ({ data, url }: { data: string; url: string }) => {
      const { page, address, mayKnowCustomer, mayShareStorage, mayOpenApps, injectUserAccessToken = false } = latest.current
      const origin = originOf(url)
      let reply: object
      try {
        const { action, params } = JSON.parse(data)
        const isOwnPage = mayKnowCustomer && origin !== '' && origin === originOf(pageAddress(address))
        const context = {
          shouldReturnAccessToken: isOwnPage && injectUserAccessToken,
          shouldReturnUser: isOwnPage && injectUserAccessToken,
          accessToken: getAccessToken(getStore().getState()),
          origin,
          isInFront: isHere(),
          mayOpenApps: isOwnPage && mayOpenApps,
          isClientPage: isOwnPage || ((mayShareStorage || !isApiUrl(url)) && isClientPage(url)),
        }
        reply = await processMessage(context, action, params)
      } catch (error) {
        console.warn('A page has sent a message that can not be answered:', kindOf(error))
        reply = { success: false, message: `Error occurred while parsing JSON string: ${error}` }
      }
      page.current?.post(reply, origin)
    },
    [isHere],
  )
}
