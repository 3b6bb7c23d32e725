import { platform } from '@app/device/platform'
import { withTimeout } from '@app/device/with-timeout'
import { useBusy } from '@app/framework'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'

/** After this time, the form can be sent without the photo or file. Loading a photo from iCloud may never end. */
const LONGEST_WAIT_MS = 300_000

/**
 * Ignores a second tap while a picker is open. On phones, `isCopying` is true in the whole form until the chosen photo or file has
 * been copied, which takes a while if it comes from a cloud storage. In browsers it is always false, because older ones never
 * report that their dialog was closed.
 */
export function useFilePicker(keptAs?: string) {
  const isPhone = !platform.browser
  const { isBusy, run } = useBusy(isPhone && keptAs ? `files of ${keptAs}` : undefined)
  const isHere = useIsHere()

  async function pickInTime<Picked>(choose: () => Promise<Picked | undefined>, add: (picked: Picked) => void) {
    let isLate = false
    const adding = choose().then(picked => {
      // The form may have been sent without a late photo. It must not appear in the next form.
      if (picked && (!isLate || isHere())) add(picked)
    })
    await withTimeout(LONGEST_WAIT_MS, adding).catch(() => {
      isLate = true
    })
  }
  return {
    isCopying: isPhone && isBusy,
    /** `choose` must not reject. Its result is passed to `add`, also if the customer has left the form in the meantime. */
    pick<Picked>(choose: () => Promise<Picked | undefined>, add: (picked: Picked) => void) {
      run(() => pickInTime(choose, add))
    },
  }
}
