import { playServices } from '@app/device/push'
import { kindOf } from '@app/resources'

const MISSING = 1
const OUTDATED = 2

/** Returns whether Android's push service is available. If it isn't, offers to install it. */
export async function checkGooglePlayServices(): Promise<boolean> {
  try {
    const { status, isAvailable, hasResolution, isUserResolvableError } = await playServices.state()
    if (isAvailable) return true
    if (!isUserResolvableError && !hasResolution) return false
    if (status === MISSING) return await playServices.makeAvailable()
    if (status === OUTDATED || !isUserResolvableError) return await playServices.resolve()
    return await playServices.prompt()
  } catch (error) {
    console.log('Error checking Google Play Services: ', kindOf(error))
    return false
  }
}
