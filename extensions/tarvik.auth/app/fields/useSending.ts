import { useBusy } from '@app/framework'
import { isLost, kindOf } from '@app/resources'
import { useIsHere, useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import { hasScreenBelow } from 'brivola.navigation/app/routing/hasScreenBelow'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { useRef } from 'react'
import { alertIfSessionOver } from '../session/sessionCheck'

interface SendingOptions {
  /** A unique name. If the customer closes the form and opens it again, it still knows that its request is in flight. */
  form: string
  navigation: ScreenProps['navigation']
  /** Reloads the lists that the request changes. Also called if the response was lost, because the request may have succeeded. */
  reload: () => unknown
  /** Tells the customer that the request has succeeded. Only called if they can't see that from the form closing. */
  onSentLater?: () => void
}

/**
 * Returns a function that sends a screen's form, but not twice at the same time, and then closes the screen. The first screen of a
 * tab stays open. If the request fails, the screen also stays open, and `onFailed` tells the customer why. If their session is
 * over, they are asked to sign in instead.
 */
export function useSending({ form, navigation, reload, onSentLater }: SendingOptions) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy(`sending ${form}`)
  const isSent = useRef(false)
  const isHere = useIsHere()
  // If the customer has opened another screen during the request, the form closes when they come back.
  const leave = () => {
    if (isSent.current && isHere()) navigation.goBack()
  }
  useOnReturn(leave)

  const send = (request: () => Promise<unknown>, onFailed: (error: unknown) => void) =>
    run(async () => {
      const isFormOpen = noteScreen()
      const staysOpen = !hasScreenBelow(navigation)
      try {
        await request()
        reload()
        if (staysOpen || !isFormOpen()) onSentLater?.()
        if (staysOpen) return undefined
        isSent.current = true
        leave()
        return 'leaving'
      } catch (error) {
        console.warn('Unexpected error occurred:', kindOf(error))
        if (isLost(error)) reload()
        if (!(await alertIfSessionOver(error, dispatch))) onFailed(error)
        return undefined
      }
    })
  return { isBusy, send }
}
