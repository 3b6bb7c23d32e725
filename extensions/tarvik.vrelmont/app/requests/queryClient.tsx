import type { AnyComponent } from '@app/kit'
import { onlineManager, QueryClient, useQueryClient } from '@tanstack/react-query'

// A request without a connection fails at once, in the browser as on phones, instead of waiting unseen.
onlineManager.setEventListener(() => () => undefined)

/** The one cache of server lists for the whole run of the app. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry: 0, gcTime: Number.POSITIVE_INFINITY, staleTime: 0 } },
})

/** Hands a component the cache of server lists. */
export const withQueryClient = (Component: AnyComponent): AnyComponent =>
  function WithQueryClient(props: object) {
    return <Component {...props} queryClient={useQueryClient()} />
  }
