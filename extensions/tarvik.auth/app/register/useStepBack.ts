import { useEffect } from 'react'
import type { Registration } from './useRegistration'

interface Leaving {
  data: { action: { type: string } }
  preventDefault(): void
}

/** Going back leads a new customer to the step before: leaving the screen would lose what he has typed. */
export function useStepBack(navigation: any, { task, stepIndex, isLoading, back }: Registration) {
  const hasStepBefore = task.signupMode && stepIndex > 0 && !isLoading
  useEffect(() => {
    if (!hasStepBefore) return undefined
    return navigation.addListener('beforeRemove', (event: Leaving) => {
      if (!['GO_BACK', 'POP'].includes(event.data.action.type)) return
      event.preventDefault()
      back()
    })
  })
}
