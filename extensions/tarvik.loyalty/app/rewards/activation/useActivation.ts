import { showAlert } from '@app/device/alert'
import type { Busy } from '@app/framework'
import { find, kindOf, mayHaveWorked, type Thunk } from '@app/resources'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch } from 'brivola.redux/app/state'
import { withHint, wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { ACTIVATED_PROMO_BOUNTIES_SCHEMA, ext } from '../../names'
import type { Bounty, BountyLists, PromoCodeRecord } from '../../records'
import { reloadInBackground } from '../../state/performReload'
import { setAllBounties } from '../../state/reducer'
import { fetchActivatedPromoBounties } from '../../state/requests'
import { getActivatedPromoBounties } from '../../state/selectors'
import { t } from '../../texts'
import { addReward, findNewestCodes } from '../codes/promoCodes'
import { activationPrice, latestOf, useConfirmPrice } from '../confirmPrice'
import { activateBounty, rejectionOf, reloadReward } from '../rewardRequests'
import { isInstant, isPromoCode } from '../rewardRules'

const hasLists = (bounties?: BountyLists): bounties is BountyLists =>
  Array.isArray(bounties?.in_shop) || Array.isArray(bounties?.contest)

/** Shows why the reward wasn't activated, or says that the outcome is unknown. */
function explain(error: unknown) {
  const rejection = rejectionOf(error)
  const errorTitle = t('redeemInShopBountyScreen.alertErrorTitle')
  if (rejection) {
    const reason = rejection.code === 'BOUNTY_NOT_ACTIVATED' ? 'alertBountyNotActivated' : 'alertBountyNotValid'
    return showAlert(errorTitle, rejection.message ?? t(`bountyDetailsScreen.${reason}`))
  }
  const [title, message] = wordsFor(error, errorTitle, t('redeemInShopBountyScreen.alertErrorMessage'))
  showAlert(title, withHint(message, mayHaveWorked(error) && t('bountyDetailsScreen.alertMaybeActivatedMessage')))
}

const findCodes =
  (bounty: Bounty): Thunk<Promise<PromoCodeRecord | undefined>> =>
  async (dispatch, getState) => {
    if (!isPromoCode(bounty)) return undefined
    await dispatch(find(ACTIVATED_PROMO_BOUNTIES_SCHEMA)).catch(() => undefined)
    return findNewestCodes(getActivatedPromoBounties(getState()), bounty.id)
  }

interface Activation {
  run: Busy['run']
  /** Called if the customer gets promo codes and is still on this screen, to show them. */
  onCodes: (activated: PromoCodeRecord) => void
  /** Called when the customer closes the success alert, unless that opens their promo codes. */
  onFinish: () => void
}

/** Returns a function that activates a reward. Activating can cost points. */
export function useActivation({ run, onCodes, onFinish }: Activation) {
  const dispatch = useDispatch()
  const isHere = useIsHere()
  const { confirmPrice } = useConfirmPrice()

  async function activate(bounty: Bounty) {
    const { answer, error } = await activateBounty(bounty.id).then(
      answer => ({ answer, error: undefined }),
      (error: unknown) => ({ answer: undefined, error }),
    )
    // The server may have activated the reward in spite of the error. The reloaded reward shows whether it has.
    if (!answer?.success && (bounty.is_activated || !(await dispatch(reloadReward(bounty)))?.is_activated)) {
      console.log('A reward could not be activated', kindOf(error))
      return explain(error)
    }
    if (hasLists(answer?.bounties)) dispatch(setAllBounties(answer.bounties))
    const record = answer?.activated_bounty ?? (await dispatch(findCodes(bounty)))
    const list = record?.activated_promo_codes
    // For rewards without codes, some servers send an empty list. If codes are missing, the customer learns that.
    const codes = list && (list.length > 0 || isPromoCode(bounty)) ? addReward(record, bounty) : undefined
    if (codes && isHere()) return onCodes(codes)
    // If the customer has left the reward's page, the alert leads to the codes.
    const openCodes = () => navigateTo(ext('PromoCodeListScreen'), { codes })
    // Some rewards need nothing but the activation. Others can then be redeemed.
    const isDone = isInstant(bounty) && !dispatch(latestOf(bounty)).is_redeemable
    showAlert(
      t('bountyDetailsScreen.bountyActivatedSuccessTitle'),
      isDone
        ? t('bountyDetailsScreen.alertBountyRedeemedMessage')
        : t('bountyDetailsScreen.bountyActivatedSuccessMessage', { bountyName: bounty.name }),
      [{ text: 'Ok', onPress: codes ? openCodes : onFinish }],
      { cancelable: false },
    )
  }

  const handleBountyActivate = (bounty: Bounty) =>
    run(async () => {
      await activate(bounty)
      // Reloads the data even after an error, because the server may have activated the reward anyway.
      dispatch(reloadInBackground())
      if (isPromoCode(bounty)) dispatch(fetchActivatedPromoBounties())
    })

  return (bounty: Bounty) => confirmPrice(activationPrice(latestOf(bounty)), () => handleBountyActivate(bounty))
}
