import { type AppStateName, appState } from '@app/device/app-state'
import { brightness } from '@app/device/brightness'
import { platform } from '@app/device/platform'
import type { AnyComponent, AnyProps } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'

export enum BrightnessToggleModes {
  Increase,
  Reset,
}

const BRIGHT = 0.9
const SYSTEM = -1

/** Returns the value that restores the brightness later. On Android, this value lets the system decide again. */
const readBrightness = async () => (platform.os === 'ios' ? brightness.get() : SYSTEM)

/** The visible cards. When the customer opens another tab, its card may appear before the old one is gone. */
const cards = new Set<object>()
/** The display's brightness before the first card was shown. */
let former: number | undefined
/** Resolves when the display has its former brightness again. Until then, iPhones may still report the bright one. */
let restored: Promise<unknown> | undefined

async function raise(card: object) {
  cards.add(card)
  await restored
  const before = former ?? (await readBrightness())
  if (!cards.size) return
  former ??= before
  await brightness.set(BRIGHT)
}

function restore(card: object) {
  cards.delete(card)
  if (cards.size || former === undefined) return
  restored = brightness.set(former).catch(() => undefined)
  former = undefined
}

/** Makes the display bright while a scanner has to read a code from it, then restores the former brightness. */
export function useAutoBrightness({ autoBrightnessEnabled }: { autoBrightnessEnabled?: boolean }) {
  const [card] = useState({})

  const toggleBrightness = useCallback(
    (mode?: BrightnessToggleModes) => {
      if (!autoBrightnessEnabled) return
      const { Increase, Reset } = BrightnessToggleModes
      const shouldRaise = mode === Increase || (mode !== Reset && !cards.has(card))
      if (shouldRaise) raise(card)
      else restore(card)
    },
    [autoBrightnessEnabled, card],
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
    function follow(state: AppStateName) {
      if (state !== 'active' && cards.has(card)) {
        wasRaised = true
        toggleBrightness(BrightnessToggleModes.Reset)
      } else if (state === 'active' && wasRaised) {
        wasRaised = false
        toggleBrightness(BrightnessToggleModes.Increase)
      }
    }
    // A voucher may appear after the customer has left the app.
    follow(appState.current())
    return appState.on(follow)
  }, [isFocused, toggleBrightness, card])
  return { toggleBrightness }
}

/** Makes the display bright while it is shown. Put it beside a code that a scanner has to read. */
export function BrightDisplay() {
  useAutoBrightness({ autoBrightnessEnabled: true })
  return null
}

type Brightened = AnyComponent & { autoBrightnessEnabled?: boolean }

/** Makes the display bright while the component's screen is focused, if `autoBrightnessEnabled` is true. */
export function withAutoBrightness(Component: Brightened): AnyComponent {
  return function WithAutoBrightness({ autoBrightnessEnabled = Component.autoBrightnessEnabled, ...props }: AnyProps) {
    return <Component {...props} {...useAutoBrightness({ autoBrightnessEnabled })} />
  }
}
