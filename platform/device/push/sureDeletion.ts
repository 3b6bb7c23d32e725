import { storage } from '@app/device/storage'
import type { Push } from './dev'

const LEFT_OVER = 'push_token_left_over'

const isLeftOver = async () => (await storage.getItem(LEFT_OVER)) !== null

/**
 * The next customer of this phone must not get the messages of the one who leaves. A token that could not be deleted, for
 * want of a connection, is handed out to nobody any more, and deleted before there is another.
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
