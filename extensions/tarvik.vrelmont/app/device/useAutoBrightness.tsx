import { appState } from '@app/device/app-state'
import { brightness } from '@app/device/brightness'
import { platform } from '@app/device/platform'
import type { AnyComponent, AnyProps } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'

export enum BrightnessToggleModes {
  Increase,
  Reset,
}

const BRIGHT = 0.9
const SYSTEM = -1

/** Returns the value that restores the brightness later. On Android, this value lets the system decide again. */
const readBrightness = async () => (platform.os === 'ios' ? brightness.get() : SYSTEM)

/** Makes the display bright while a scanner has to read a code from it, then restores the former brightness. */
export function useAutoBrightness({ autoBrightnessEnabled }: { autoBrightnessEnabled?: boolean }) {
  const former = useRef<number | undefined>(undefined)
  /** Counts the brightness changes. If an earlier change finishes late, its result is ignored. */
  const changeCount = useRef(0)

  const raise = useCallback(async () => {
    if (former.current !== undefined) return
    const thisChange = ++changeCount.current
    const before = await readBrightness()
    if (thisChange !== changeCount.current) return
    // If the display is already bright, another card has made it so, and restores it.
    if (Math.abs(before - BRIGHT) > 0.01) former.current = before
    await brightness.set(BRIGHT)
  }, [])
  const restore = useCallback(() => {
    changeCount.current++
    if (former.current === undefined) return
    brightness.set(former.current)
    former.current = undefined
  }, [])

  const toggleBrightness = useCallback(
    (mode?: BrightnessToggleModes) => {
      if (!autoBrightnessEnabled) return
      const { Increase, Reset } = BrightnessToggleModes
      const shouldRaise = mode === Increase || (mode !== Reset && former.current === undefined)
      if (shouldRaise) raise()
      else restore()
    },
    [autoBrightnessEnabled, raise, restore],
  )

  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) return undefined
    toggleBrightness(BrightnessToggleModes.Increase)
    return () => toggleBrightness(BrightnessToggleModes.Reset)
  }, [isFocused, toggleBrightness])

  useEffect(() => {
    // A push message may open another screen before the app is active again.
    if (platform.os !== 'ios' || !isFocused) return undefined
    let wasRaised = false
    return appState.on(state => {
      if (state === 'inactive' && former.current !== undefined) {
        wasRaised = true
        toggleBrightness(BrightnessToggleModes.Reset)
      } else if (state === 'active' && wasRaised) {
        wasRaised = false
        toggleBrightness(BrightnessToggleModes.Increase)
      }
    })
  }, [isFocused, toggleBrightness])
  return { toggleBrightness }
}

type Brightened = AnyComponent & { autoBrightnessEnabled?: boolean }

/** Makes the display bright while the component's screen is focused, if `autoBrightnessEnabled` is true. */
export function withAutoBrightness(Component: Brightened): AnyComponent {
  return function WithAutoBrightness({ autoBrightnessEnabled = Component.autoBrightnessEnabled, ...props }: AnyProps) {
    return <Component {...props} {...useAutoBrightness({ autoBrightnessEnabled })} />
  }
}
