import { createExt } from '@app/framework'
import { type Dispatch, find } from '@app/resources'

export const USER_EXTERNAL_TOKEN_SCHEMA = createExt('tarvik.auth')('user-external-token')

/** Loads the token that identifies the customer to web pages. */
export const fetchExternalToken = () => (dispatch: Dispatch) =>
  dispatch(find<{ external_token?: string }>(USER_EXTERNAL_TOKEN_SCHEMA))
