import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { bindStyle, Divider, Heading, KeyboardAwareScrollView, Screen, Spinner, type Styled, Text } from '@app/kit'
import { isLost, kindOf, readFailure, requestFailure } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRepeated, apiRequest } from 'brivola.application/app/customer/apiRequest'
import { getUser } from 'brivola.application/app/customer/selectors'
import { t as appText } from 'brivola.application/app/texts'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useStore } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { getErrorMessage, wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { alertFailure, errorMessages } from '../errorTexts'
import { TextField } from '../fields/TextField'
import { ext } from '../names'
import { refreshProfile } from '../profile/updateProfile'
import { userMergeFailed, userMergeSuccess } from '../state/actions'
import { t } from '../texts'

interface MergeAnswer {
  success?: boolean
  code?: string
  message?: string
}

/** Merges the account with an older one, which the server finds by its customer number. */
async function mergeAccounts(customer_id: string): Promise<MergeAnswer> {
  const options = { method: 'POST', query: { client_id: getClientId() }, body: { customer_id } } as const
  const answer = await apiRequest<MergeAnswer>('/users/merge/', options)
  // An empty response doesn't say whether the accounts are merged, so it counts as lost.
  if (!Object.keys(answer).length) throw requestFailure('unreadable')
  return answer
}

interface Params {
  showSkip?: boolean
  onMergeSuccess?: () => void
  onMergeSkip?: () => void
}

function useMerge(onMergeSuccess?: () => void) {
  const dispatch = useDispatch()
  const store = useStore()
  const [customerId, setCustomerId] = useState('')
  const { isBusy, run } = useBusy()
  /** The response to an earlier request was lost, so the server may have merged the accounts already. */
  const wasResponseLost = useRef(false)

  function showRejection(response: unknown) {
    dispatch(userMergeFailed(readFailure(response).code ?? ''))
    alertFailure(response)
  }
  function explain(error: unknown) {
    if (readFailure(error).answer) return showRejection(error)
    console.log('Error merging user: ', kindOf(error))
    showAlert(...wordsFor(error, appText('errorTitle'), appText('unexpectedErrorMessage')))
  }

  const sendOnce = () =>
    mergeAccounts(customerId).catch(error => {
      wasResponseLost.current ||= isLost(error)
      throw error
    })

  /** If a response was lost, the accounts may already be merged. The profile shows whether they are. */
  async function isAlreadyMerged(): Promise<boolean> {
    if (!wasResponseLost.current) return false
    await dispatch(refreshProfile())
    return !getUser(store.getState())?.is_mergeable
  }

  async function send() {
    try {
      const answer = await apiRepeated(sendOnce)
      // The server may also report an error with status 200.
      if (!answer.success && !(await isAlreadyMerged())) return showRejection(answer)
    } catch (error) {
      if (!(await isAlreadyMerged())) return explain(error)
    }
    dispatch(userMergeSuccess())
    onMergeSuccess?.()
  }
  function merge() {
    if (customerId) run(send)
    else showAlert(appText('errorTitle'), getErrorMessage('EMPTY_FIELDS', errorMessages))
  }
  return { customerId, setCustomerId, isBusy, merge }
}

/** For customers who already have an older account with the same client. They can merge both accounts. */
function UserMergeScreen({ style, route }: ScreenProps<Params> & Styled<'tarvik.auth.UserMergeScreen'>) {
  const { showSkip = true, onMergeSuccess, onMergeSkip } = getRouteParams({ route })
  const { customerId, setCustomerId, isBusy, merge } = useMerge(onMergeSuccess)
  if (isBusy) {
    return (
      <Screen>
        <Spinner styleName="xl-gutter-top" />
      </Screen>
    )
  }
  return (
    <Screen testID="screen.userMerge">
      <KeyboardAwareScrollView>
        <Heading styleName="md-gutter">{t('userMergeScreen.title')}</Heading>
        <Text styleName="md-gutter">{t('userMergeScreen.description')}</Text>
        <Divider styleName="line" />
        <TextField
          field={{
            type: 'cardNumber',
            label: t('customerIdPlaceholder'),
            testID: 'auth.input.customerId',
            inputProps: { onSubmitEditing: merge },
          }}
          value={customerId}
          onChange={setCustomerId}
          style={style}
        />
        <Divider styleName="line" />
        <VrelButton testID="button.merge" iconName="user_merge" viewStyle={{ marginTop: 20 }} onPress={merge}>
          <Text>{t('userMergeScreen.mergeButtonText')}</Text>
        </VrelButton>
        {showSkip && (
          <Text
            styleName="h-center"
            testID="button.skip"
            accessibilityRole="button"
            style={{ margin: 25 }}
            onPress={() => onMergeSkip?.()}
          >
            {t('userMergeScreen.skipButtonText')}
          </Text>
        )}
      </KeyboardAwareScrollView>
    </Screen>
  )
}

export default bindStyle(ext('UserMergeScreen'))(UserMergeScreen)
