import { TurboModuleRegistry } from 'react-native'

type Firebase = { getConstants(): { NATIVE_FIREBASE_APPS: unknown[] } }

/** Whether the client has an account, without loading the service's packages to find out. */
export const hasFirebase = (): boolean =>
  !!TurboModuleRegistry.get<Firebase>('NativeRNFBTurboApp')?.getConstants().NATIVE_FIREBASE_APPS.length
