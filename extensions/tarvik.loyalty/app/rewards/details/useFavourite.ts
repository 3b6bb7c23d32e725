import { showAlert } from '@app/device/alert'
import { shouldRefresh } from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect } from 'react'
import type { Busy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import type { Bounty, Id } from '../../records'
import { fetchFavouriteRewards } from '../../requests/requests'
import { getFavouriteRewards } from '../../state/selectors'
import { t } from '../../texts'
import { isSameId } from '../isSameId'
import { removeFavourite, saveFavourite } from './rewardRequests'

/** The rewards a customer saves his points for. */
export function useFavourite(rewardId: Id | undefined, isEnabled: boolean, busy: Busy) {
  const dispatch = useDispatch()
  const favourites = useSelector(getFavouriteRewards)

  // biome-ignore lint/correctness/useExhaustiveDependencies: after a restart the saved rewards are not known yet
  useEffect(() => {
    if (isEnabled && shouldRefresh(favourites, true)) dispatch(fetchFavouriteRewards()).catch(() => undefined)
  }, [isEnabled])

  function change(request: () => Promise<boolean>, title: string, message: string) {
    busy.run(async () => {
      const isDone = await request().catch(() => false)
      if (!isDone) return showAlert(t('errorTitles.unexpectedError'), t('errorMessages.unexpectedError'))
      dispatch(fetchFavouriteRewards()).catch(() => undefined)
      showAlert(title, message, [{ text: t('bountyDetailsScreen.bountySavedSuccessButton') }])
    })
  }

  const save = ({ id }: Bounty) =>
    change(
      async () => isSameId(await saveFavourite(id), id),
      t('bountyDetailsScreen.bountySavedSuccessTitle'),
      t('bountyDetailsScreen.bountySavedSuccessMessage'),
    )
  const remove = ({ id }: Bounty) =>
    change(
      async () => {
        const entry = favourites.find(({ reward }) => isSameId(reward, id))
        return entry !== undefined && isSameId(await removeFavourite(entry.id), entry.id)
      },
      t('bountyDetailsScreen.savedBountyRemovedSuccessTitle'),
      t('bountyDetailsScreen.savedBountyRemovedSuccessMessage'),
    )
  const isFavourite = favourites.some(({ bounty, reward }) => isSameId(bounty?.id ?? reward, rewardId))
  return { isFavourite, save, remove }
}
