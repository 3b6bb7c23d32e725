import { storage } from '@app/device/storage'
import type { Push } from './dev'

const OLD_TOKEN = 'push_token_left_over'

const hasOldToken = async () => (await storage.getItem(OLD_TOKEN)) !== null

/**
 * Makes sure that the next customer on this phone doesn't receive the previous customer's messages. If a token can't be deleted,
 * for example because the phone is offline, it isn't used any more, and is deleted before a new one is requested.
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
