import { showAlert } from '@app/device/alert'
import { openUrl } from '@app/device/links'
import { Modal } from '@app/device/modal'
import { useBusy } from '@app/framework'
import { bindStyle, Divider, ScrollView, Spinner, Text, Title, TouchableOpacity, View } from '@app/kit'
import { kindOf, mayHaveWorked, readFailure } from '@app/resources'
import { apiRepeated, apiRequest } from 'brivola.application/app/customer/apiRequest'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { useIsDeviceUser } from 'tarvik.auth/app/profile/deviceUser'
import { isSessionOver, sessionCheck, validateSession } from 'tarvik.auth/app/session/sessionCheck'
import { logoutAction } from 'tarvik.auth/app/state/actions'
import { getDocuments, linkTarget } from 'tarvik.auth/app/terms/documents'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../names'
import { t } from '../texts'
import { PAUSE_SECONDS } from './LogoutComponent'

/** Texts for a failed deletion if the server gives no reason. */
const failureTexts = {
  errorTitles: { UNEXPECTED_ERROR: ext('accountCancelComponent.alertRequestErrorTitle') },
  errorMessages: { UNEXPECTED_ERROR: ext('accountCancelComponent.alertRequestErrorMessage') },
}

const openOutside = (url: string) => void openUrl(url)

interface AccountCancelComponentProps {
  text?: string
  accountDeleteDisabled?: boolean
  /** False if the surrounding component is already a button for screen readers. */
  accessible?: boolean
  testID?: string
}

/** Deletes the customer's account, after they have confirmed it. */
export const AccountCancelComponent = bindStyle(ext('AccountCancelComponent'))<AccountCancelComponentProps>(props => {
  const { text = t('accountScreen.deleteAccountButtonText'), accountDeleteDisabled = false, accessible = true, style } = props
  const dispatch = useDispatch()
  const { isDeviceUser } = useIsDeviceUser()
  const privacyPolicy = useSelector(state => getDocuments(state).privacyPolicy)
  const [isAsking, setAsking] = useState(false)
  const { isBusy, run } = useBusy()
  /** The response to an earlier request was lost, so the server may have deleted the account already. */
  const wasResponseLost = useRef(false)
  if (!text || accountDeleteDisabled || isDeviceUser) return null

  const sendDeletion = () =>
    apiRequest('/users/delete/', { method: 'DELETE' }).catch(error => {
      wasResponseLost.current ||= mayHaveWorked(error)
      throw error
    })

  /** Sends the deletion. Returns undefined if its outcome is unknown, and rejects if the account still exists. */
  async function tryDeletion(): Promise<true | undefined> {
    try {
      await apiRepeated(sendDeletion)
      return true
    } catch (error) {
      // After a lost response, the account may already be deleted. The server answers with 401 or 404 if the browser itself has
      // repeated the request. If the account is deleted, the session has ended, too.
      if (!wasResponseLost.current && ![401, 404].includes(readFailure(error).status!)) throw error
      const isGone = await isSessionOver(dispatch)
      wasResponseLost.current = isGone === undefined
      if (isGone === false) throw error
      return isGone
    }
  }

  async function deleteAccount() {
    try {
      // If the session had ended before, it would look as if the account had been deleted.
      if (!wasResponseLost.current) await validateSession(dispatch)
    } catch {
      // The customer has been asked to sign in again.
      return undefined
    }
    sessionCheck.isEnding = true
    try {
      if (await tryDeletion()) {
        await delay(PAUSE_SECONDS)
        // Otherwise the login would fill in the email address of the deleted account.
        await AsyncStorageUtils.removeItem('USER_DATA')
        // Signs out only in the app, because the server no longer knows the customer.
        dispatch(logoutAction({ skipPrivacyLog: true }))
        return 'leaving'
      }
      showAlert(t('accountCancelComponent.alertRequestErrorTitle'), t('accountCancelComponent.alertMaybeDeletedMessage'))
    } catch (error) {
      console.warn('The account could not be deleted', kindOf(error))
      alertError(error, failureTexts)
    }
    // Turns alerts about an expired session on again.
    sessionCheck.isEnding = false
    return undefined
  }
  return (
    <View style={{ alignItems: 'center', padding: 5, ...style.container }}>
      {isBusy && <Spinner />}
      <AccountCancelModal
        visible={isAsking}
        privacyPolicy={privacyPolicy}
        onCancel={() => setAsking(false)}
        onConfirm={() => {
          setAsking(false)
          run(deleteAccount)
        }}
      />
      {!isBusy && (
        <Text
          testID={props.testID || 'button.cancelAccount'}
          accessibilityRole={accessible ? 'button' : undefined}
          style={{ paddingHorizontal: 15, paddingVertical: 5, ...style.text }}
          onPress={() => setAsking(true)}
        >
          {text}
        </Text>
      )}
    </View>
  )
})

interface AccountCancelModalProps {
  visible: boolean
  onConfirm: () => void
  onCancel: () => void
  privacyPolicy: string
}

export const AccountCancelModal = bindStyle(ext('AccountCancelModal'))<AccountCancelModalProps>(props => {
  const { visible, onConfirm, onCancel, privacyPolicy, style } = props
  const html = t('accountCancelComponent.modalDescription', { privacyPolicy: linkTarget(privacyPolicy) })
  const renderButton = (testID: string, text: string, onPress: () => void) => (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      style={{ ...style.buttonContainer, minHeight: 48 }}
      onPress={onPress}
    >
      <Text style={style.buttonText}>{text}</Text>
    </TouchableOpacity>
  )
  return (
    <Modal transparent visible={visible} animationType="none" onRequestClose={onCancel}>
      <View style={style.modalContainer}>
        <View testID="modal.cancelAccount" accessibilityViewIsModal style={style.modalInnerContainer}>
          <Title styleName="h-center" style={style.modalText}>
            {t('accountCancelComponent.alertConfirmText')}
          </Title>
          <ScrollView style={style.scrollContainer}>
            <VrelHtml html={html} baseFontStyle={style.modalText} customHandleLinkPress={openOutside} />
          </ScrollView>
          <Divider styleName="line" style={{ ...style.divider, alignSelf: 'stretch' }} />
          <View styleName="horizontal" style={{ alignSelf: 'stretch' }}>
            {renderButton('button.keepAccount', t('accountCancelComponent.alertCancelButtonText'), onCancel)}
            {renderButton('button.deleteAccount', t('accountCancelComponent.alertConfirmButtonText'), onConfirm)}
          </View>
        </View>
      </View>
    </Modal>
  )
})
