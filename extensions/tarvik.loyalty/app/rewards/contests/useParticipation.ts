import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { isLost, kindOf, mayHaveWorked, readFailure, statusOf, type Thunk } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { withHint, wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { alertFailure } from '../../errorTexts'
import type { Bounty, Id } from '../../records'
import { reloadInBackground } from '../../state/performReload'
import { getBounties } from '../../state/selectors'
import { t } from '../../texts'
import { latestOf, type PriceToConfirm, useConfirmPrice } from '../confirmPrice'
import { reloadReward, takePart } from '../rewardRequests'
import { getPrice, isStampCard } from '../rewardRules'
import { priceText } from '../rewardTexts'

/** Time of the last lost response, by the contest's id. The customer may already have entered that contest. */
const lostAt = new Map<Id, number>()

const contestPrice =
  (contest: Bounty): Thunk<Promise<PriceToConfirm>> =>
  async (dispatch, getState) => {
    const latest = dispatch(latestOf(contest))
    const count = getPrice(latest)
    if (count <= 0) return { price: 0 }
    const text = isStampCard(latest)
      ? priceText(latest)
      : t('contestTextAlertBox', { count, neededPoints: formatNumberWithLocale(count) })
    // After a lost response, the customer may have entered the contest. This is unclear until the contests are reloaded.
    const isUnclear = (lostAt.get(contest.id) ?? 0) > (statusOf(getBounties(getState())).changedAt ?? 0)
    const question = {
      title: t('contestTitleAlertBox'),
      text: isUnclear ? withHint(t('contestMaybeParticipating'), text) : text,
      cancel: t('contestCancelAlertBox'),
      confirm: t('contestSubmitAlertBox'),
    }
    return { price: count, question }
  }

/**
 * Lets the customer enter a contest. Ignores further presses while a request is in flight. Calls `onFinish` when the customer
 * closes the success alert.
 */
export function useParticipation(contest: Bounty, onFinish: () => void) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy(`contest:${contest.id}`)
  const { isConfirming, confirmPrice } = useConfirmPrice()

  function explain(error: unknown) {
    if (readFailure(error).reason === 'refused' && !isLost(error)) return alertFailure(error)
    console.log('Taking part in a contest failed', kindOf(error))
    const hint = mayHaveWorked(error) && t('contestMaybeParticipating')
    const texts = [t('redeemInShopBountyScreen.alertErrorTitle'), t('redeemInShopBountyScreen.alertErrorMessage')] as const
    const [title, message] = wordsFor(error, ...texts)
    showAlert(title, withHint(message, hint))
  }

  async function send() {
    try {
      await takePart(contest.id).catch(async error => {
        if (!isLost(error)) throw error
        lostAt.set(contest.id, Date.now())
        // After a lost response, loads the contest again. Its data say whether the customer has entered it.
        if (!(await dispatch(reloadReward(contest)))?.is_participating) throw error
      })
      const [title, message] = [t('contestParticipateSuccessTitle'), t('contestParticipateSuccessText')]
      showAlert(title, message, [{ text: 'Ok', onPress: onFinish }], { cancelable: false })
    } catch (error) {
      explain(error)
    }
    // Reloads the data even after an error, because the customer may have entered the contest anyway.
    dispatch(reloadInBackground())
  }

  const participate = () => confirmPrice(contestPrice(contest), () => run(send))
  return { isBusy: isBusy || isConfirming, participate }
}
