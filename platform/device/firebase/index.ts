import { TurboModuleRegistry } from 'react-native'

type Firebase = { getConstants(): { NATIVE_FIREBASE_APPS: unknown[] } }

/** Tells whether the build has an account for the service, without loading its packages. */
export const hasFirebase = (): boolean =>
  !!TurboModuleRegistry.get<Firebase>('NativeRNFBTurboApp')?.getConstants().NATIVE_FIREBASE_APPS.length
