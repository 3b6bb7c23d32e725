import { platform } from '@app/device/platform'

type Values = Record<string, unknown>

/** Logs which props, or which parts of the state, have changed. For finding out why a component re-renders too often. */
export function printChangedProps(previous: Values, current: Values, areProps = true): void {
  console.log(`${current.title} - componentDidUpdate`)
  const changed = Object.keys(current).filter(key => current[key] !== previous[key])
  if (changed.length) console.log(`${current.title} - changed ${areProps ? 'props' : 'state'}:`)
  for (const key of changed) console.log(` -> ${key}`)
}

/** Returns the props by which automated tests find an element. On Android, they search for the accessibility label. */
export const getTestProps = (testID: string): { testID: string; accessibilityLabel?: string } =>
  platform.os === 'android' && !platform.browser ? { testID, accessibilityLabel: testID } : { testID }
