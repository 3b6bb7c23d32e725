import { useFailure } from '@app/kit'
import { entry } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getStore } from 'brivola.redux/app/store'

/** The client's own icons: addresses of pictures by icon name. */
export const IconRegistry = {
  /** Icons of a published configuration. They replace those in the settings. */
  icons: undefined as Record<string, string> | undefined,
  setIcons(icons?: Record<string, string>): void {
    IconRegistry.icons = icons
  },
  getIcon(name = ''): string | undefined {
    const state = getStore()?.getState()
    return entry(IconRegistry.icons ?? (state && getVrelSettings(state, 'app-assets')?.icons), name)
  },
}

/** Returns the client's icon, or undefined if there is none or it can't be loaded. Pass `onError` to the picture. */
export function useClientIcon(name?: string, uri?: string) {
  const address = uri || IconRegistry.getIcon(name)
  const { hasFailed, fail } = useFailure(address)
  return { clientIcon: hasFailed ? undefined : address, onError: fail }
}
