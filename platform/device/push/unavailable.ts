import type { PlayServices, Push } from './dev'

/** Used in browsers, and on phones if the build isn't configured for push messages. */
export const noPush: Push = {
  isAvailable: false,
  permission: async () => 'denied',
  isAutoInitEnabled: () => false,
  setAutoInitEnabled: async () => {},
  token: async () => {
    throw new Error('Push messages are not available')
  },
  onToken: () => () => {},
  deleteToken: async () => {},
  retryDeletion: async () => {},
  onMessage: () => () => {},
  onOpened: () => () => {},
  initial: async () => null,
  setBadge: async () => {},
}

export const noPlayServices: PlayServices = {
  state: async () => ({ status: 1, isAvailable: false, hasResolution: false, isUserResolvableError: false }),
  makeAvailable: async () => false,
  resolve: async () => false,
  prompt: async () => false,
}
