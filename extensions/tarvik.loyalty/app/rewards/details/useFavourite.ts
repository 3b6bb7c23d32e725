import { showAlert } from '@app/device/alert'
import type { Busy } from '@app/framework'
import { shouldRefresh } from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect } from 'react'
import { alertFailure } from '../../errorTexts'
import type { Id } from '../../records'
import { fetchFavouriteRewards } from '../../state/requests'
import { getFavouriteRewards } from '../../state/selectors'
import { t } from '../../texts'
import { removeFavourite, saveFavourite } from '../rewardRequests'
import { isSameId } from '../rewardRules'

/** The rewards a customer saves his points for. */
export function useFavourite(bountyId: Id, isEnabled: boolean, run: Busy['run']) {
  const dispatch = useDispatch()
  const favourites = useSelector(getFavouriteRewards)

  // biome-ignore lint/correctness/useExhaustiveDependencies: after a restart the saved rewards are not known yet
  useEffect(() => {
    if (isEnabled && shouldRefresh(favourites, true)) dispatch(fetchFavouriteRewards()).catch(() => undefined)
  }, [isEnabled])

  function change(request: () => Promise<boolean>, title: string, message: string) {
    run(async () => {
      const isDone = await request().catch(() => false)
      if (!isDone) return alertFailure('UNEXPECTED_ERROR')
      dispatch(fetchFavouriteRewards()).catch(() => undefined)
      showAlert(title, message, [{ text: t('bountyDetailsScreen.bountySavedSuccessButton') }])
    })
  }

  const save = () =>
    change(
      async () => isSameId(await saveFavourite(bountyId), bountyId),
      t('bountyDetailsScreen.bountySavedSuccessTitle'),
      t('bountyDetailsScreen.bountySavedSuccessMessage'),
    )
  const remove = () =>
    change(
      async () => {
        const entry = favourites.find(({ reward }) => isSameId(reward, bountyId))
        return entry !== undefined && isSameId(await removeFavourite(entry.id), entry.id)
      },
      t('bountyDetailsScreen.savedBountyRemovedSuccessTitle'),
      t('bountyDetailsScreen.savedBountyRemovedSuccessMessage'),
    )
  const isFavourite = favourites.some(({ bounty, reward }) => isSameId(bounty?.id ?? reward, bountyId))
  return { isFavourite, save, remove }
}
