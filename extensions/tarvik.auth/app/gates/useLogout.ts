import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import { logout } from '../state/actions'

/** Signs out once, however often the button is pressed; then the app starts anew. */
export function useLogout(delayInMs = 0) {
  const dispatch = useDispatch()
  const [isLeaving, setLeaving] = useState(false)

  function leave() {
    if (isLeaving) return
    setLeaving(true)
    setTimeout(() => dispatch(logout()), delayInMs)
  }
  return { isLeaving, leave }
}
