import { storage } from '@app/device/storage'
import { kindOf } from '@app/resources'
import { setCustomUserStorage } from 'brivola.application/app/customer/customUserStorage'
import type { ProfileFields, UserProfile } from 'brivola.application/app/customer/types'

const KEY = 'anonymous_user'

export const removeAnonymousUser = () => storage.removeItem(KEY)

/** What a customer without an account has told about himself; it never leaves the device. */
export async function getAnonymousUser(): Promise<Record<string, unknown>> {
  try {
    return JSON.parse((await storage.getItem(KEY)) ?? '{}')
  } catch (error) {
    console.warn('Could not get anonymous user profile data -> ', kindOf(error))
    return {}
  }
}

/** Where the client allows to use the app without an account, changes of the profile are kept on the device. */
export async function updateAnonymousUser({ image, ...changes }: ProfileFields, user?: UserProfile): Promise<void> {
  const photos = typeof image === 'string' && [{ id: 1, order: 1, photo_url: `data:image/png;base64,${image}` }]
  const { custom_fields: told } = changes
  const others = (user?.custom_fields ?? []).filter(({ key }) => !told?.some(field => field.key === key))
  const profile = {
    ...(await getAnonymousUser()),
    ...changes,
    ...(told && { custom_fields: [...others, ...told] }),
    ...(photos && { photos }),
  }
  setCustomUserStorage(profile)
  storage.setItem(KEY, JSON.stringify(profile)).catch(() => console.warn(`"${KEY}" could not be stored.`))
}
