import { showAlert } from '@app/device/alert'
import type { Busy } from '@app/framework'
import { isSameId, shouldRefresh, type Thunk, useLoadWhenDue } from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { alertFailure } from '../../errorTexts'
import type { FavouriteReward, Id } from '../../records'
import { fetchFavouriteRewards } from '../../state/requests'
import { getFavouriteRewards } from '../../state/selectors'
import { t } from '../../texts'
import { removeFavourite, saveFavourite } from '../rewardRequests'

const isAmong = (favourites: FavouriteReward[], bountyId: Id) =>
  favourites.some(({ bounty, reward }) => isSameId(bounty?.id ?? reward, bountyId))

/**
 * Reloads the customer's saved rewards, and returns whether saving or removing one has worked. It may have worked in spite of an
 * error.
 */
const hasChanged =
  (bountyId: Id, shouldBeSaved: boolean): Thunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(fetchFavouriteRewards()).then(
      () => isAmong(getFavouriteRewards(getState()), bountyId) === shouldBeSaved,
      () => false,
    )

/** Returns whether the reward is one of the customer's favourites, and functions to add and remove it. */
export function useFavourite(bountyId: Id, isEnabled: boolean, run: Busy['run']) {
  const dispatch = useDispatch()
  const favourites = useSelector(getFavouriteRewards)

  // Loads the saved rewards if they are missing, as after an app start or a login.
  useLoadWhenDue(isEnabled, shouldRefresh(favourites), () => {
    if (isEnabled && shouldRefresh(favourites, true)) dispatch(fetchFavouriteRewards()).catch(() => undefined)
  })

  function change(shouldBeSaved: boolean, request: () => Promise<boolean>, title: string, message: string) {
    run(async () => {
      const error = await request().then(
        isDone => (isDone ? undefined : 'UNEXPECTED_ERROR'),
        (error: unknown) => error,
      )
      const isInEffect = await dispatch(hasChanged(bountyId, shouldBeSaved))
      if (error && !isInEffect) return alertFailure(error)
      showAlert(title, message, [{ text: t('bountyDetailsScreen.bountySavedSuccessButton') }])
    })
  }

  const save = () =>
    change(
      true,
      async () => isSameId(await saveFavourite(bountyId), bountyId),
      t('bountyDetailsScreen.bountySavedSuccessTitle'),
      t('bountyDetailsScreen.bountySavedSuccessMessage'),
    )
  const remove = () =>
    change(
      false,
      async () => {
        const entry = favourites.find(({ reward }) => isSameId(reward, bountyId))
        return entry !== undefined && isSameId(await removeFavourite(entry.id), entry.id)
      },
      t('bountyDetailsScreen.savedBountyRemovedSuccessTitle'),
      t('bountyDetailsScreen.savedBountyRemovedSuccessMessage'),
    )
  return { isFavourite: isAmong(favourites, bountyId), save, remove }
}
