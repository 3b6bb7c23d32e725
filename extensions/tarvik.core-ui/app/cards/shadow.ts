import { platform } from '@app/device/platform'

const offsets: Record<number, { height: number; radius: number }> = {
  1: { height: 0.5, radius: 0.75 },
  2: { height: 0.75, radius: 1.5 },
}

/** The style that lifts a view. Android draws it itself; elsewhere it is a soft shadow below. */
export function shadow(elevation: number) {
  if (platform.os === 'android' && !platform.browser) return { elevation }
  if (!elevation) return {}
  const { height, radius } = offsets[elevation] ?? { height: elevation - 1, radius: elevation }
  return { shadowColor: '#000000', shadowOpacity: 0.24, shadowOffset: { width: 0, height }, shadowRadius: radius }
}
