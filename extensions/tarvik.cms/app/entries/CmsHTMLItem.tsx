import { openUrl, originOf, pageAddress } from '@app/device/links'
import { type Page, WebView } from '@app/device/web-view'
import { View } from '@app/kit'
import { type AnyRecord, type AnyValue, type Dispatch, isExpired, isValid, kindOf, writeJson } from '@app/resources'
import { getCustomUserFieldByKey } from 'brivola.application/app/customer/customFields'
import { getUser } from 'brivola.application/app/customer/selectors'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { renderPartError } from 'brivola.web-view/app/usePage'
import { useCallback, useRef } from 'react'
import { fetchTransferToken } from 'tarvik.auth/app/state/requests'
import { getTransferToken } from 'tarvik.auth/app/state/selectors'
import { type AddressSource, markAsFrom, markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { navigateToWebviewScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { webPage } from 'tarvik.vrelmont/app/links/webPage'
import type { CmsInstance } from '../models'

interface CmsHTMLItemProps {
  source?: { uri?: string }
  height?: number
  style?: object
  /** The entry that the page shows. */
  webviewProps?: CmsInstance
  /** How far the app trusts the links on the page. */
  linkSource?: AddressSource
  /** Called on phones if the page could not be loaded. */
  onFailure?(retry: () => void): void
}

/** Returns a token with the permissions that the page asks for, or an empty string if the server gives none. */
async function getToken(permissions: string | string[]): Promise<string> {
  const { dispatch, getState } = getStore()
  const stored = getTransferToken(getState(), permissions)
  if (stored.token && isValid(stored) && !isExpired(stored)) return stored.token
  try {
    const { payload } = await (dispatch as Dispatch)(fetchTransferToken(permissions))
    return payload?.data?.attributes?.token ?? ''
  } catch (error) {
    console.warn('No token for the page of an entry:', kindOf(error))
    return ''
  }
}

type Answer = (payload: AnyRecord, entry: object, linkSource: AddressSource) => unknown

/** Answers the page's requests. The keys are the names of the actions that it can request. */
const answers: Record<string, Answer> = {
  getProps: (_, entry) => entry,
  getUser: () => getUser(getStore().getState()),
  getCustomUserfield: ({ key }) => ({
    field: getCustomUserFieldByKey(getUser(getStore().getState())?.custom_fields ?? [], key),
  }),
  getLanguage: () => ({ language: selectors.getSelectedLocale(getStore().getState()) }),
  navigateToURL: ({ url }, _, linkSource) => {
    if (url) navigateToWebviewScreen(markAsFrom(linkSource, { url: String(url) }))
  },
  openURL: ({ url }, _, linkSource) => {
    if (url) void openUrl(String(url), linkSource !== 'anybody')
  },
}

function parse(data: string): AnyValue {
  try {
    return JSON.parse(data)
  } catch (error) {
    console.warn('The page of an entry has sent a message that isn’t JSON:', kindOf(error))
    return undefined
  }
}

/** Shows an entry on one of the client's web pages. The page can ask the app for the entry and the customer. */
export function CmsHTMLItem({
  source = {},
  height = 450,
  style,
  webviewProps,
  linkSource = 'anybody',
  onFailure,
}: CmsHTMLItemProps) {
  const page = useRef<Page>(null)
  const { uri = '' } = source
  const entry = useRef(webviewProps)
  entry.current = webviewProps

  const onMessage = useCallback(
    async ({ data, url }: { data: string; url: string }) => {
      // Pages of other origins, which the customer may reach by links, get no answer.
      const origin = originOf(url)
      if (!origin || origin !== originOf(pageAddress(uri))) return
      const { action, payload, permission } = parse(data) ?? {}
      if (typeof action !== 'string' || !Object.hasOwn(answers, action)) return
      const token = permission?.length ? { token: await getToken(permission) } : undefined
      const answer = answers[action]!(payload ?? {}, { ...entry.current, ...token }, linkSource)
      if (answer) page.current?.post(writeJson({ ...(answer as object), action_type: action }), origin)
    },
    [uri, linkSource],
  )
  if (!uri) return null
  return (
    <View style={{ height, flexGrow: 1, ...style }}>
      {/* The key reloads the page if the entry or its values change. */}
      <WebView
        isPart
        rights={webPage(markAsFromSettings({ url: uri })).rights}
        key={JSON.stringify(webviewProps)}
        ref={page}
        source={{ uri }}
        onError={() => onFailure?.(() => page.current?.reload())}
        renderError={renderPartError}
        onMessage={onMessage}
        style={{ flex: 1 }}
      />
    </View>
  )
}
