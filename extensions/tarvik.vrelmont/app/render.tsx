import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { GlobalModalComponent } from './dialogs/GlobalModalComponent'
import { ext } from './names'

/** The place where dialogs show, above all screens. */
export const render = () => <GlobalModalComponent key={ext()} />

/** Gives every screen the edges of the device and the cache of server lists. */
export const renderProvider = (children: ReactNode) => (
  <SafeAreaProvider>
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  </SafeAreaProvider>
)
