import { QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { queryClient } from './queryClient'

/** Gives every screen the edges of the device and the cache of server lists. */
export const renderProvider = (children: ReactNode) => (
  <SafeAreaProvider>
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  </SafeAreaProvider>
)
