import { storage } from '@app/device/storage'
import type { Push } from './dev'

const OLD_TOKEN = 'push_token_left_over'

const hasOldToken = async () => (await storage.getItem(OLD_TOKEN)) !== null

/**
 * If the phone's push token can't be deleted, for example offline, tries again before requesting a new one. Otherwise, the next
 * customer on this phone would receive the previous customer's messages.
 */
export function withRetriedDeletion(service: Pick<Push, 'token' | 'deleteToken' | 'onToken'>) {
  async function deleteToken() {
    await storage.setItem(OLD_TOKEN, '1')
    await service.deleteToken()
    await storage.removeItem(OLD_TOKEN)
  }
  const retryDeletion = async () => {
    if (await hasOldToken()) await deleteToken()
  }
  return {
    deleteToken,
    retryDeletion,
    token: () => retryDeletion().then(service.token),
    onToken: (listener: (token: string) => void) =>
      service.onToken(async token => {
        if (!(await hasOldToken())) listener(token)
      }),
  }
}
