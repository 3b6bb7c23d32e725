import { showAlert } from '@app/device/alert'
import type { Busy } from '@app/framework'
import { kindOf } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import type { Bounty, BountyLists, PromoCodeRecord } from '../../records'
import { reloadUnwaited } from '../../state/performReload'
import { setAllBounties } from '../../state/reducer'
import { fetchActivatedPromoBounties } from '../../state/requests'
import { t } from '../../texts'
import { activateBounty } from '../bountyRequests'
import { isPromoCode, shouldShowConfirmationDialog } from '../bountyRules'
import { showActivateAlert } from '../redemption/questions'

// These texts are German for everybody: no language has others for them.
const alertError = (text: string) => showAlert('Fehler', text)

const hasLists = (bounties?: BountyLists): bounties is BountyLists =>
  Array.isArray(bounties?.in_shop) || Array.isArray(bounties?.contest)

interface Activation {
  run: Busy['run']
  /** The reward has come with codes, which the customer must see. */
  onCodes: (activated: PromoCodeRecord) => void
  /** The customer has read that it is activated. */
  onFinish: () => void
}

/** Activates a reward, which may cost its points. */
export function useActivation({ run, onCodes, onFinish }: Activation) {
  const dispatch = useDispatch()

  async function activate(bounty: Bounty) {
    const answer = await activateBounty(bounty.id)
    if (answer.success === undefined) throw new Error('The server did not decide')
    if (!answer.success) {
      const isRefused = answer.code === 'BOUNTY_NOT_ACTIVATED'
      return alertError(isRefused ? 'Die Prämie kann leider nicht aktiviert werden.' : 'Die Prämie ist leider nicht gültig.')
    }
    if (hasLists(answer.bounties)) dispatch(setAllBounties(answer.bounties))
    const { activated_bounty: activated } = answer
    if (activated && 'activated_promo_codes' in activated) return onCodes(activated)
    showAlert(
      t('bountyDetailsScreen.bountyActivatedSuccessTitle'),
      t('bountyDetailsScreen.bountyActivatedSuccessMessage', { bountyName: bounty.name }),
      [{ text: 'Ok', onPress: onFinish }],
      { cancelable: false },
    )
  }

  const handleBountyActivate = (bounty: Bounty) =>
    run(async () => {
      try {
        await activate(bounty)
      } catch (error) {
        console.log('A reward could not be activated', kindOf(error))
        alertError('Es ist ein Fehler aufgetreten.')
      }
      // Without answer too it may have cost points and brought codes, and what is refused may be activated already.
      dispatch(reloadUnwaited())
      if (isPromoCode(bounty)) dispatch(fetchActivatedPromoBounties())
    })

  return (bounty: Bounty) => {
    if (shouldShowConfirmationDialog(bounty, 'activate')) showActivateAlert(bounty, () => handleBountyActivate(bounty))
    else handleBountyActivate(bounty)
  }
}
