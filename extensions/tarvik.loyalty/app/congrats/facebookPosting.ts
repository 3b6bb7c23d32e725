import { showAlert } from '@app/device/alert'
import { getExtension, useBusy } from '@app/framework'
import { isLost, isThrottled, kindOf, path } from '@app/resources'
import { getBuildConfig, getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { t as generalText } from 'brivola.application/app/texts'
import { useDispatch } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { alertFailure } from '../errorTexts'
import { watchPoints } from '../points/retryIfLost'
import type { LocationIdentifier, Shop } from '../records'
import { reloadInBackground } from '../state/performReload'
import { t } from '../texts'

interface ShareDialog {
  canShow(content: object): Promise<boolean>
  show(content: object): Promise<{ isCancelled?: boolean; postId?: string }>
}

async function post(dialog: ShareDialog, shop?: Shop | null): Promise<string> {
  const content = { contentType: 'link', contentUrl: placeAddress(shop) }
  if (!(await dialog.canShow(content))) throw new Error('Nothing can be shared here')
  // Some devices report an error even if the post was published. So errors are ignored, and the server checks the post.
  const result = await dialog.show(content).catch(() => ({ isCancelled: false, postId: '' }))
  if (result.isCancelled) throw new Error('Cancelled')
  return result.postId ?? ''
}

/** Publishes the post. Returns a function that reports it to the server, which may give points for it. */
async function publish(dialog: ShareDialog, event: LocationIdentifier, shop?: Shop | null): Promise<() => Promise<void>> {
  const body = { ...event, fb_post_id: await post(dialog, shop) }
  const countGained = await watchPoints()
  return async () => {
    try {
      const { success } = await apiRequest('/customer-relationships/facebook-posting/v2/', { method: 'POST', body })
      if (!success) throw new Error('The post was not accepted')
    } catch (error) {
      // If the customer has more points, the server has received this report or an earlier one, but its response was lost.
      if (!(await countGained())) throw error
    }
  }
}

/** Lets the customer post about their visit on Facebook, then asks the server for the points. */
export function useFacebookPosting(event: LocationIdentifier, shop: Shop | null | undefined, close: () => void) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()
  const [isDone, setDone] = useState(false)
  // Set once the post is public. If only the report fails, customers can repeat it without posting twice.
  const report = useRef<() => Promise<void>>(undefined)

  function start() {
    const dialog = getExtension<{ ShareDialog?: ShareDialog }>('tarvik.facebook')?.ShareDialog
    if (!dialog) return showAlert(t('facebookExtensionError'))
    run(async () => {
      try {
        report.current ??= await publish(dialog, event, shop)
        await report.current()
        await dispatch(reloadInBackground())
        setDone(true)
        return undefined
      } catch (error) {
        console.log('The Facebook post failed', kindOf(error))
        if (isLost(error) || isThrottled(error)) {
          const tryAgain = { text: generalText('tryAgainButton'), onPress: start }
          return alertFailure(error, false, [{ text: 'OK', style: 'cancel' }, tryAgain])
        }
        const texts = [t('unsuccessfullFacebookPostingAlertTitle'), t('unsuccessfullFacebookPostingAlertText')] as const
        showAlert(...wordsFor(error, ...texts), [{ text: 'OK', onPress: close }], { cancelable: false })
        return 'leaving'
      }
    })
  }
  const state = isDone ? 'done' : isBusy ? 'posting' : 'idle'
  return { state, start } as const
}

/** Returns the address of a web page about the visited place. The post links to that page. */
const placeAddress = (shop?: Shop | null): string =>
  `${getBuildConfig().outside.social}${path`/app/${getClientId()}/fb/place/`}${shop?.value ? path`${shop.value}/` : '/'}`
