import { storage } from '@app/device/storage'
import type { Push } from './dev'

const LEFT_OVER = 'push_token_left_over'

const isLeftOver = async () => (await storage.getItem(LEFT_OVER)) !== null

/**
 * Makes sure that the next customer on this phone doesn't receive the previous customer's messages. If a token can't be deleted,
 * for example because the phone is offline, it isn't used any more, and is deleted before a new one is requested.
 */
export function sureDeletion(service: Pick<Push, 'token' | 'deleteToken' | 'onToken'>) {
  async function deleteToken() {
    await storage.setItem(LEFT_OVER, '1')
    await service.deleteToken()
    await storage.removeItem(LEFT_OVER)
  }
  const deleteLeftOver = async () => {
    if (await isLeftOver()) await deleteToken()
  }
  return {
    deleteToken,
    deleteLeftOver,
    token: () => deleteLeftOver().then(service.token),
    onToken: (listener: (token: string) => void) =>
      service.onToken(async token => {
        if (!(await isLeftOver())) listener(token)
      }),
  }
}
