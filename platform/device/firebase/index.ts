import { TurboModuleRegistry } from 'react-native'

type Firebase = { getConstants(): { NATIVE_FIREBASE_APPS: unknown[] } }

/** Returns whether this build is configured for Firebase, without loading the Firebase packages. */
export const hasFirebase = (): boolean =>
  !!TurboModuleRegistry.get<Firebase>('NativeRNFBTurboApp')?.getConstants().NATIVE_FIREBASE_APPS.length
