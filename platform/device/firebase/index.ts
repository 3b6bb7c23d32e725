import { TurboModuleRegistry } from 'react-native'

type Firebase = { getConstants(): { NATIVE_FIREBASE_APPS: unknown[] } }

/** Returns whether this build has a Firebase account, without loading the Firebase packages. */
export const hasFirebase = (): boolean =>
  !!TurboModuleRegistry.get<Firebase>('NativeRNFBTurboApp')?.getConstants().NATIVE_FIREBASE_APPS.length
