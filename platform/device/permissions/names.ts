import type { PermissionNames, Result } from './dev'

/** Builds permission names: `namesOf('android').CAMERA` is "android.permission.CAMERA". */
function namesOf(system: string): Record<string, string> {
  return new Proxy({}, { get: (_, name) => `${system}.permission.${String(name)}` })
}

export const PERMISSIONS: PermissionNames = { ANDROID: namesOf('android'), IOS: namesOf('ios') }

export const RESULTS = {
  GRANTED: 'granted',
  DENIED: 'denied',
  BLOCKED: 'blocked',
  LIMITED: 'limited',
  UNAVAILABLE: 'unavailable',
} as const satisfies Record<string, Result>
