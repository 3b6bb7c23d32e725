import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { GlobalModalComponent } from './dialogs/GlobalModalComponent'
import { ext } from './names'

/** Renders the global dialogs on top of all screens. */
export const render = () => <GlobalModalComponent key={ext()} />

/** Provides the device's safe areas and the query cache to all screens. */
export const renderProvider = (children: ReactNode) => (
  <SafeAreaProvider>
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  </SafeAreaProvider>
)
