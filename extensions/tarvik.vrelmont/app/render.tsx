import { setLowerInset } from '@app/device/dialog-look'
import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context'
import { GlobalModalComponent } from './dialogs/GlobalModalComponent'
import { ext } from './names'

/** Renders the global dialogs on top of all screens. */
export const render = () => <GlobalModalComponent key={ext()} />

/** Tells dialogs how much of the window's end is covered, before anything inside is drawn. */
function WithLowerInset({ children }: { children: ReactNode }) {
  setLowerInset(useSafeAreaInsets().bottom)
  return children
}

/** Provides the device's safe areas and the query cache to all screens. */
export const renderProvider = (children: ReactNode) => (
  <SafeAreaProvider>
    <WithLowerInset>
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    </WithLowerInset>
  </SafeAreaProvider>
)
