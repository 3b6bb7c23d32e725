import { appState } from '@app/device/app-state'
import { isBusy, isError, isInitialized } from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useMemo, useRef } from 'react'
import { createSelector } from 'reselect'
import { dispatchRewardViewEvent } from 'tarvik.vrelmont/app/analytics/monitoring'
import type { Bounty, BountyLists, Id, PromoCodeRecord } from '../../records'
import { fetchActivatedPromoBounties, fetchBounties } from '../../requests/requests'
import { getActivatedPromoBounties, getBounties } from '../../state/selectors'
import { isSameId } from '../isSameId'
import { isPromoCode } from './confirmation'

export const findReward = (lists: BountyLists, id?: Id): Bounty | undefined =>
  Object.values(lists)
    .flat()
    .find(reward => isSameId(reward?.id, id))

/** Of several activations the one whose codes last longest, which is the newest. */
function findCodes(records: PromoCodeRecord[], id?: Id): PromoCodeRecord | undefined {
  const own = Array.isArray(records) ? records.filter(({ bounty }) => isSameId(bounty?.id, id)) : []
  const end = ({ expiration_date }: PromoCodeRecord) => expiration_date ?? ''
  return own.reduce<PromoCodeRecord | undefined>((last, next) => (last && end(last) > end(next) ? last : next), undefined)
}

const selectorsFor = (id?: Id) => ({
  getReward: createSelector([getBounties], lists => findReward(lists, id)),
  getCodes: createSelector([getActivatedPromoBounties], records => findCodes(records, id)),
})

/** How the loading of the rewards stands. Whoever asks is drawn again at every load. */
export function useRewardLoad() {
  const lists = useSelector(getBounties)
  return { isLoading: isBusy(lists) || !isInitialized(lists), hasFailed: isError(lists) }
}

/** The reward as the server last told it. What is there stays while it is loaded anew: it may be open at the till. */
export function useReward(rewardId?: Id) {
  const dispatch = useDispatch()
  const { getReward, getCodes } = useMemo(() => selectorsFor(rewardId), [rewardId])
  const reward = useSelector(getReward)
  const activated = useSelector(getCodes)
  const reload = useCallback(() => void dispatch(fetchBounties()).catch(() => undefined), [dispatch])

  useEffect(() => {
    reload()
    let last = appState.current()
    return appState.on(next => {
      if (last !== 'active' && next === 'active') reload()
      last = next
    })
  }, [reload])

  const isSeen = useRef(false)
  useEffect(() => {
    if (isSeen.current || !reward?.name) return
    isSeen.current = true
    dispatchRewardViewEvent(reward.id, reward.name)
    if (reward.is_activated && isPromoCode(reward)) dispatch(fetchActivatedPromoBounties())
  }, [dispatch, reward])

  return { reward, activated, reload }
}
