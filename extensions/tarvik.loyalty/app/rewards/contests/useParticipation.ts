import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { isLost, kindOf, readFailure } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { alertFailure } from '../../errorTexts'
import type { Bounty } from '../../records'
import { reloadUnwaited } from '../../state/performReload'
import { t } from '../../texts'
import { contestOffer, useConfirmPrice } from '../confirmPrice'
import { rewardNow, takePart } from '../rewardRequests'

const question = ({ needed_points: count = 0 }: Bounty) => ({
  title: t('contestTitleAlertBox'),
  text: t('contestTextAlertBox', { count, neededPoints: formatNumberWithLocale(count) }),
  cancel: t('contestCancelAlertBox'),
  confirm: t('contestSubmitAlertBox'),
})

/** Takes part in a contest, once, however often it is pressed. `onFinish`: the customer has read that he does. */
export function useParticipation(contest: Bounty, onFinish: () => void) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy(`contest:${contest.id}`)
  const { isConfirming, confirmPrice } = useConfirmPrice()

  function explain(error: unknown) {
    if (readFailure(error).reason === 'refused') return alertFailure(error)
    console.log('Taking part in a contest failed', kindOf(error))
    showAlert(t('redeemInShopBountyScreen.alertErrorTitle'), t('redeemInShopBountyScreen.alertErrorMessage'))
  }

  async function send() {
    try {
      const { success } = await takePart(contest.id).catch(async error => {
        // He takes part all the same, though nobody has heard so: the contest tells.
        if (isLost(error)) return { success: (await dispatch(rewardNow(contest)))?.is_participating }
        throw error
      })
      if (!success) throw new Error('The server did not decide')
      const [title, message] = [t('contestParticipateSuccessTitle'), t('contestParticipateSuccessText')]
      showAlert(title, message, [{ text: 'Ok', onPress: onFinish }], { cancelable: false })
    } catch (error) {
      explain(error)
    }
    // Also after a failure: the answer may have got lost, and a customer is refused when he takes part already.
    dispatch(reloadUnwaited())
  }

  const participate = () => confirmPrice(contestOffer(contest, question), () => run(send))
  return { isBusy: isBusy || isConfirming, participate }
}
