import { appState } from '@app/device/app-state'
import { useEffect, useState } from 'react'

export function useIsForeground(): boolean {
  const [isForeground, setForeground] = useState(true)
  useEffect(() => appState.on(state => setForeground(state === 'active')), [])
  return isForeground
}
