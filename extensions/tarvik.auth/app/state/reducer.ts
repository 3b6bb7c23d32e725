import { answer, isLoadSuccess, keyed, type LoadSuccess, type Meta, one, storage } from '@app/resources'
import { USER_EXTERNAL_TOKEN_SCHEMA } from 'brivola.application/app/customer/externalToken'
import { type Action, combineReducers } from 'redux'
import { forceStateRehydration } from 'tarvik.vrelmont/app/state/reducerParts'
import { ext } from '../names'
import {
  LOGIN_SCREEN_SHOWN,
  LOGOUT,
  type logout,
  RESTORE_SESSION,
  type restoreSession,
  SET_ACCESS_TOKEN,
  type setAccessToken,
  USER_MERGE_FAILED,
  USER_MERGE_SUCCESSFUL,
  USER_VERIFIED,
  type userMergeFailed,
  type userMergeSuccess,
} from './actions'
import {
  APP_SETTINGS_SCHEMA,
  CUSTOM_USER_FIELDS_SCHEMA,
  EXTENSION_SETTINGS_SCHEMA,
  TRANSFER_TOKEN_SCHEMA,
  USER_CREDENTIALS_SCHEMA,
  USER_CUSTOMER_CREDENTIALS_SCHEMA,
  USER_PROFILE_SCHEMA,
  VALIDATE_SESSION_SCHEMA,
} from './schemas'

const TRANSFER_TOKEN_SECONDS = 43_200
export const NO_PERMISSION = 'no_permission'

/** Changes nothing: the reducer `session` below does. */
const keepText = (state = '') => state

const accessToken = (state = '', action: ReturnType<typeof setAccessToken>): string =>
  action.type === SET_ACCESS_TOKEN ? (action.payload.access_token ?? '') : state

const authFields = combineReducers({
  user: forceStateRehydration([ext(), 'auth', 'user'], one(USER_PROFILE_SCHEMA, 'me')),
  members: forceStateRehydration([ext(), 'auth', 'members'], storage(USER_PROFILE_SCHEMA)),
  access_token: accessToken,
  session_id: keepText,
  success: keepText,
  token: keepText,
  data: keepText,
  external_token: answer(USER_EXTERNAL_TOKEN_SCHEMA),
  validateSession: answer(VALIDATE_SESSION_SCHEMA),
})

type Session = ReturnType<typeof authFields>

const credentials = [USER_CREDENTIALS_SCHEMA, USER_CUSTOMER_CREDENTIALS_SCHEMA]
const fieldNames = [
  'user',
  'members',
  'access_token',
  'session_id',
  'success',
  'token',
  'data',
  'external_token',
  'validateSession',
]

/** Handles actions that change several fields at once. Runs before the reducers of the individual fields. */
function session(
  state: Session | undefined,
  action: ReturnType<typeof logout | typeof restoreSession> | LoadSuccess,
): Partial<Session> | undefined {
  if (action.type === LOGOUT) return {}
  if (action.type === RESTORE_SESSION) return { ...state, ...action.payload }
  if (credentials.some(schema => isLoadSuccess(action, schema))) return { ...action.payload }
  return state
}

const auth = (state: Session | undefined, action: Parameters<typeof session>[1]): Session => {
  const next = session(state, action)
  const known =
    !next || next === state ? next : Object.fromEntries(Object.entries(next).filter(([name]) => fieldNames.includes(name)))
  return authFields(known as Session, action)
}

function merge(
  state: { success?: boolean; errorMessage?: string } = {},
  action: ReturnType<typeof userMergeSuccess | typeof userMergeFailed>,
) {
  if (action.type === USER_MERGE_SUCCESSFUL) return { success: true }
  return action.type === USER_MERGE_FAILED ? { success: false, errorMessage: action.error } : state
}

const flag =
  (type: string) =>
  (state: true | null = null, action: Action): true | null =>
    action.type === type ? true : state

const permissionOf = ({ meta }: { meta: Meta }) =>
  meta.schema === TRANSFER_TOKEN_SCHEMA ? String(meta.params.query?.permission || NO_PERMISSION) : ''

export const reducer = combineReducers({
  appsettings: forceStateRehydration([ext(), 'appsettings'], answer(APP_SETTINGS_SCHEMA)),
  customUserFields: forceStateRehydration([ext(), 'customUserFields'], answer(CUSTOM_USER_FIELDS_SCHEMA)),
  extensionsettings: forceStateRehydration([ext(), 'extensionsettings'], answer(EXTENSION_SETTINGS_SCHEMA)),
  auth,
  merge,
  userVerified: flag(USER_VERIFIED),
  loginScreenShown: flag(LOGIN_SCREEN_SHOWN),
  transferTokenStorage: storage(TRANSFER_TOKEN_SCHEMA),
  transferTokens: keyed(permissionOf, () => one(TRANSFER_TOKEN_SCHEMA, '', { expirationTime: TRANSFER_TOKEN_SECONDS })),
})
