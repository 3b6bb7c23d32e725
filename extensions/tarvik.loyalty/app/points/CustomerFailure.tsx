import type { TreeComponentProps } from '@app/framework'
import { hasOnlyFailed, isBusy, type State } from '@app/resources'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { retryStartRequests } from 'tarvik.auth/app/start/startRequests'

const profileOf = (state: State) => state['tarvik.auth'].auth.user

/** Returns true if the customer is signed in, but every attempt to load their profile has failed. */
export const isProfileMissing = (state: State): boolean => isAuthenticated(state) && hasOnlyFailed(profileOf(state))
/** Like `isProfileMissing`, but also true if every attempt to load the points has failed. */
export const isCustomerMissing = (state: State): boolean =>
  isProfileMissing(state) || (isAuthenticated(state) && hasOnlyFailed(getCustomerRelationship(state)))

interface CustomerFailureProps extends Pick<TreeComponentProps, 'tryAgain'> {
  isPart?: boolean
}

/** An error with a retry button. It is shown instead of the customer's name, points or card if they couldn't be loaded. */
export function CustomerFailure({ tryAgain, isPart = true }: CustomerFailureProps) {
  const dispatch = useDispatch()
  const isLoading = useSelector(state => isBusy(profileOf(state)) || isBusy(getCustomerRelationship(state)))
  return <LoadFailure isPart={isPart} isLoading={isLoading} onRetry={tryAgain ?? (() => dispatch(retryStartRequests()))} />
}
