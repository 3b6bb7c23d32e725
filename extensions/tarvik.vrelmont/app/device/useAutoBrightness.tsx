import { type AppStateName, appState } from '@app/device/app-state'
import { brightness } from '@app/device/brightness'
import { platform } from '@app/device/platform'
import type { AnyComponent, AnyProps } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { beforeRestart } from 'brivola.application/app/restart/restartApp'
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
/** The display's brightness before the first card was shown. Undefined while the app doesn't change the brightness. */
let former: number | undefined
let lastChange = Promise.resolve()

async function adjust() {
  if (cards.size && former === undefined) {
    former = await readBrightness()
    await brightness.set(BRIGHT)
  } else if (!cards.size && former !== undefined) {
    const value = former
    former = undefined
    await brightness.set(value)
  }
}

/** Adjusts the display to the visible cards. Each change waits for the last one: until then, iPhones may report the old brightness. */
function adjustInTurn(): Promise<void> {
  lastChange = lastChange.then(adjust).catch(() => undefined)
  return lastChange
}

beforeRestart(() => {
  cards.clear()
  return adjustInTurn()
})

/** Makes the display bright while a scanner has to read a code from it, then restores the former brightness. */
export function useAutoBrightness({ autoBrightnessEnabled }: { autoBrightnessEnabled?: boolean }) {
  const [card] = useState({})

  const toggleBrightness = useCallback(
    (mode?: BrightnessToggleModes) => {
      if (!autoBrightnessEnabled) return
      const { Increase, Reset } = BrightnessToggleModes
      const shouldRaise = mode === Increase || (mode !== Reset && !cards.has(card))
      if (shouldRaise) cards.add(card)
      else cards.delete(card)
      adjustInTurn()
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
