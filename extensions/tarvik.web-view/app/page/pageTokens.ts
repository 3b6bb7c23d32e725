import { afterInteractions } from '@app/device/after-interactions'
import { showAlert } from '@app/device/alert'
import { originOf } from '@app/device/links'
import { kindOf } from '@app/resources'
import { DASHBOARD_BASE_URL } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { fetchExternalToken } from 'brivola.application/app/customer/externalToken'
import { getAccessToken, getExternalToken } from 'brivola.application/app/customer/selectors'
import { goBack } from 'brivola.navigation/app/routing/container'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { useEffect, useState } from 'react'
import { DASHBOARD_TOKEN, WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER as EXTERNAL_TOKEN } from 'tarvik.vrelmont/app/links/placeholders'
import { t } from '../texts'

interface TokenProvider {
  placeholder: string
  /** If set, the token is only given to pages whose address begins with this text. */
  root?: string
  fetchToken(accessToken: string): Promise<string>
}

/** Kinds of tokens that an address can contain. The result of `fetchToken` replaces the placeholder. */
const providers: TokenProvider[] = [
  // The dashboard gets the customer's token. It is only inserted here, so that it never appears in the navigation state.
  { placeholder: DASHBOARD_TOKEN, root: `${DASHBOARD_BASE_URL}/`, fetchToken: async token => token },
  {
    placeholder: '{{shopifyMultipassToken}}',
    async fetchToken(token) {
      return (await apiRequest<{ shopify_plus_token?: string }>('/shopify/token/', { token })).shopify_plus_token ?? ''
    },
  },
]

const providerOf = (url: string) =>
  providers.find(({ placeholder, root = '' }) => url.includes(placeholder) && url.startsWith(root))

type Status = 'unneeded' | 'loading' | 'loaded' | 'failed'

/**
 * While the screen is focused, loads the token that identifies the customer on other sites. To retry after a failure, increase
 * `attempt`.
 */
function useExternalToken(isNeeded: boolean, isFocused: boolean, attempt: number, isInFront: () => boolean) {
  const dispatch = useDispatch()
  const token = useSelector(getExternalToken)
  const [hasFailed, setFailed] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: retrying must fetch the token again
  useEffect(() => {
    if (!isNeeded || token || !isFocused) return undefined
    let isCurrent = true
    setFailed(false)
    const load = async () => {
      try {
        await dispatch(fetchExternalToken())
      } catch (error) {
        console.warn('Error occurred while fetching external token: ', kindOf(error))
      }
      if (!isCurrent || getExternalToken(getStore().getState())) return
      console.warn('External Token could not be fetched.')
      setFailed(true)
      const leave = () => {
        if (isInFront()) goBack()
      }
      const ok = [{ text: 'OK', onPress: leave }]
      showAlert(t('externalServiceErrorTitle'), t('externalServiceErrorText'), ok, { cancelable: false })
    }
    const cancel = afterInteractions(() => void load())
    return () => {
      isCurrent = false
      cancel()
    }
  }, [isNeeded, token, isFocused, attempt])
  const status: Status = !isNeeded ? 'unneeded' : token ? 'loaded' : hasFailed ? 'failed' : 'loading'
  return { token, status }
}

function useCustomToken(provider: TokenProvider | undefined, attempt: number) {
  const accessToken = useSelector(getAccessToken)
  const [result, setResult] = useState<{ token: string; status: Status }>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: retrying must fetch the token again
  useEffect(() => {
    if (!provider || !accessToken) return undefined
    let isCurrent = true
    provider.fetchToken(accessToken).then(
      token => {
        if (isCurrent) setResult({ token, status: 'loaded' })
      },
      error => {
        console.warn('External Token could not be fetched.', kindOf(error))
        if (isCurrent) setResult({ token: '', status: 'failed' })
      },
    )
    return () => {
      isCurrent = false
    }
  }, [provider, accessToken, attempt])
  if (!provider) return { token: '', status: 'unneeded' as Status }
  return accessToken ? (result ?? { token: '', status: 'loading' as Status }) : { token: '', status: 'failed' as Status }
}

interface PageTokensOptions {
  url: string
  mayKnowCustomer: boolean
  isFocused: boolean
  /** Increase this number to retry after a failure. */
  attempt: number
  isInFront: () => boolean
}

/** Fills an address's placeholders with the tokens that the page may get. Also returns whether they are loading or have failed. */
export function usePageTokens({ url, mayKnowCustomer, isFocused, attempt, isInFront }: PageTokensOptions) {
  const isSignedIn = useSelector(state => Boolean(getAccessToken(state)))
  const wantsExternal = url.includes(EXTERNAL_TOKEN)
  const external = useExternalToken(wantsExternal && mayKnowCustomer && isSignedIn, isFocused, attempt, isInFront)
  const provider = providerOf(url)
  const custom = useCustomToken(mayKnowCustomer ? provider : undefined, attempt)

  const known = mayKnowCustomer ? (external.token ?? '') : ''
  let address = url.replace(EXTERNAL_TOKEN, () => encodeURIComponent(known))
  if (provider) {
    const isThere = mayKnowCustomer && custom.status !== 'failed'
    address = isThere
      ? address.replace(provider.placeholder, () => encodeURIComponent(custom.token))
      : originOf(address) || address
  }
  return {
    address,
    secrets: [known, custom.token],
    isLoading: external.status === 'loading' || custom.status === 'loading',
    hasFailed: external.status === 'failed',
  }
}
