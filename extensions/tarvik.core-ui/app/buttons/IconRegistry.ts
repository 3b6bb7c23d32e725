import { entry } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'

/** The client's own icons: addresses of pictures by icon name. */
export const IconRegistry = {
  /** Those of a published configuration take the place of those in the settings. */
  icons: undefined as Record<string, string> | undefined,
  setIcons(icons?: Record<string, string>): void {
    IconRegistry.icons = icons
  },
  getIcon(name = ''): string | undefined {
    const state = getStore()?.getState()
    return entry(IconRegistry.icons ?? (state && getVrelSettings(state, 'app-assets')?.icons), name)
  },
}

/** The client's icon of a name, or at an address of its own; none once it could not be loaded, so that another takes its place. */
export function useOwnIcon(name?: string, uri?: string) {
  const [failed, setFailed] = useState<string>()
  const address = uri || IconRegistry.getIcon(name)
  return { own: address === failed ? undefined : address, onError: () => setFailed(address) }
}
