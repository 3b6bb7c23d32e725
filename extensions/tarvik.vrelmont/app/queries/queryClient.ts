import { onlineManager, QueryClient } from '@tanstack/react-query'

// A request without a connection fails at once, in the browser as on phones, instead of waiting unseen.
onlineManager.setEventListener(() => () => undefined)

/** The one cache of server lists for the whole run of the app. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry: 0, gcTime: Number.POSITIVE_INFINITY, staleTime: 0 } },
})
