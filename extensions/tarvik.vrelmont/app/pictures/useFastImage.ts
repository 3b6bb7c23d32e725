import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { getVrelSettings } from 'tarvik.auth/app/state/selectors'

/** Whether the client wants pictures from the lasting cache. A picture on the screen keeps to the first answer. */
export function useFastImage(): boolean {
  const [isWanted] = useState(() => {
    const state = getStore()?.getState()
    return Boolean(state && getVrelSettings(state, 'application')?.enable_fast_image)
  })
  return isWanted
}
