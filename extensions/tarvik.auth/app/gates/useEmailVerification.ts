import { appState } from '@app/device/app-state'
import { isBusy } from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import dayjs from 'dayjs'
import { useEffect, useRef } from 'react'
import { sendVerificationEmail } from 'tarvik.vrelmont/app/alerts/emailVerification'
import { useBusy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import { isUserVerified } from '../profile/verification'
import { fetchUserProfile } from '../state/requests'
import { getAccessToken, getUser } from '../state/selectors'

/** For some days after the registration the customer may go on without. */
export function isVerificationSkippable(dateJoined: string | undefined, days: number): boolean {
  const joined = dayjs(dateJoined ?? '')
  return joined.isValid() && joined.add(days, 'day').isAfter(dayjs())
}

/** Waits for the customer to open the link in his mail, and looks again whenever he comes back to the app. */
export function useEmailVerification(onDone: () => void) {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const accessToken = useSelector(getAccessToken)
  const resending = useBusy()
  const isVerified = isUserVerified(user)
  // A failed load shows nothing here: the button is there to try again.
  const reload = () => void dispatch(fetchUserProfile()).catch(() => undefined)

  const latest = useRef({ reload, onDone })
  latest.current = { reload, onDone }
  useEffect(() => {
    if (isVerified) latest.current.onDone()
  }, [isVerified])
  useEffect(() => {
    if (isVerified) return undefined
    let last = appState.current()
    return appState.on(next => {
      if (last !== 'active' && next === 'active') latest.current.reload()
      last = next
    })
  }, [isVerified])

  const resend = () => resending.run(async () => user?.email && sendVerificationEmail(accessToken ?? '', user.email))
  return { user, isLoading: isBusy(user) || resending.isBusy, reload, resend }
}
