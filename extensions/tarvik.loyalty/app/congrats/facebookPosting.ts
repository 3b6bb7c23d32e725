import { showAlert } from '@app/device/alert'
import { getExtension, useBusy } from '@app/framework'
import { kindOf, path } from '@app/resources'
import { getBuildConfig, getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import type { LocationIdentifier, Shop } from '../records'
import { performReload } from '../state/performReload'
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

/** Lets the customer post about their visit on Facebook, then asks the server for the points. */
export function useFacebookPosting(event: LocationIdentifier, shop: Shop | null | undefined, close: () => void) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()
  const [isDone, setDone] = useState(false)

  function start() {
    const dialog = getExtension<{ ShareDialog?: ShareDialog }>('tarvik.facebook')?.ShareDialog
    if (!dialog) return showAlert(t('facebookExtensionError'))
    run(async () => {
      try {
        await reportFacebookPost(event, await post(dialog, shop))
        await dispatch(performReload()).catch(() => undefined)
        setDone(true)
        return undefined
      } catch (error) {
        console.log('The Facebook post failed', kindOf(error))
        showAlert(
          t('unsuccessfullFacebookPostingAlertTitle'),
          t('unsuccessfullFacebookPostingAlertText'),
          [{ text: 'OK', onPress: close }],
          { cancelable: false },
        )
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

/** Reports the Facebook post to the server, which may give points for it. Rejects if the server doesn't accept the post. */
async function reportFacebookPost(event: LocationIdentifier, postId: string): Promise<void> {
  const body = { ...event, fb_post_id: postId }
  const { success } = await apiRequest('/customer-relationships/facebook-posting/v2/', { method: 'POST', body })
  if (!success) throw new Error('The post was not accepted')
}
