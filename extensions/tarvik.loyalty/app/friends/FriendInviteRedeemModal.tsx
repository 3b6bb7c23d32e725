import { showAlert } from '@app/device/alert'
import { platform } from '@app/device/platform'
import { useBusy } from '@app/framework'
import { bindStyle, Divider, ScrollView, type StyleOf, Text, TextInput, Title, View } from '@app/kit'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { useIsDeviceUser } from 'tarvik.auth/app/profile/deviceUser'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { type GlobalModalProps, openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { ext } from '../names'
import { HistoryButton } from '../points/HistoryButton'
import { reloadInBackground } from '../state/performReload'
import { t } from '../texts'
import { CloseButton } from './FriendInviteModal'
import { type InvitationOutcome, redeemInvitation } from './redeemInvitation'
import { getInviteSettings } from './shareInvitation'

interface FriendInviteRedeemModalProps extends Pick<GlobalModalProps, 'closeModal' | 'isClosed'> {
  /** The code from a friend's link. */
  inviteCode?: string
  /** The result of an earlier try, if the customer has closed the dialog before it arrived. */
  earlierOutcome?: InvitationOutcome
  autoFocus?: boolean
}

function useInvitation({ inviteCode = '', earlierOutcome, closeModal, isClosed }: FriendInviteRedeemModalProps) {
  const dispatch = useDispatch()
  const { isDeviceUser } = useIsDeviceUser()
  const { redeem_timeout: redeemTimeout = 1 } = useSelector(getInviteSettings) ?? {}
  const [code, setCode] = useState(inviteCode)
  const { isBusy, run } = useBusy()
  const [outcome, setOutcome] = useState(earlierOutcome)

  function redeem() {
    if (!code) {
      showAlert(t('friendInviteRedeemValidationAlertTitle'), t('friendInviteRedeemValidationAlertMessage'))
      return
    }
    run(async () => {
      const result = await redeemInvitation(code, { isDeviceUser, redeemTimeout })
      if (isClosed()) dispatch(openInGlobalModal('FriendInviteRedeemModal', { inviteCode: code, earlierOutcome: result }))
      else setOutcome(result)
      dispatch(reloadInBackground())
    })
  }
  function pressButton() {
    if (!outcome) redeem()
    else if (outcome.hasFailed) setOutcome(undefined)
    else closeModal()
  }
  return { code, setCode, isLoading: isBusy, outcome, isDeviceUser, pressButton }
}

/** Redeems a friend's invite code, and shows what the customer has earned. */
export const FriendInviteRedeemModal = bindStyle(ext('FriendInviteRedeemModal'))<FriendInviteRedeemModalProps>(props => {
  const { autoFocus = false, closeModal, style } = props
  const { code, setCode, isLoading, outcome, isDeviceUser, pressButton } = useInvitation(props)
  const count = useSelector(getInviteSettings)?.invitee_accept_points ?? 0
  const description = t(isDeviceUser ? 'friendInviteRedeemModalDescriptionDeviceUser' : 'friendInviteRedeemModalDescription', {
    count,
  })
  return (
    <View testID="modal.friendInviteRedeem" style={style.modalInnerContainer}>
      <CloseButton style={style} onPress={closeModal} />
      <Title style={style.modalTitle}>{outcome?.title ?? t('friendInviteRedeemModalTitle', { count })}</Title>
      <View style={{ flexShrink: 1, alignSelf: 'stretch', alignItems: 'center' }}>
        <ScrollView style={{ flexGrow: 0 }}>
          <Text testID="friendInviteRedeem.text" styleName="h-center md-gutter-vertical" style={style.modalText}>
            {outcome?.text ?? description}
          </Text>
        </ScrollView>
        {!outcome && <CodeInput {...{ code, setCode, autoFocus, style }} onSubmit={pressButton} />}
      </View>
      <VrelButton
        fullWidth
        testID="friendInviteRedeem.button"
        loading={isLoading}
        viewStyle={{ marginTop: 15 }}
        buttonStyle={style.actionButton}
        onPress={pressButton}
      >
        <Text style={style.actionButtonText}>{outcome ? 'OK' : t('friendInviteRedeemModalButtonText', { count })}</Text>
      </VrelButton>
      {outcome?.isUnclear && <HistoryButton close={closeModal} />}
    </View>
  )
})

interface CodeInputProps {
  code: string
  setCode: (code: string) => void
  autoFocus: boolean
  onSubmit: () => void
  style: StyleOf<'tarvik.loyalty.FriendInviteRedeemModal'>
}

const CodeInput = ({ code, setCode, autoFocus, onSubmit, style }: CodeInputProps) => (
  <View style={{ alignSelf: 'stretch' }}>
    <Divider styleName="line" style={style.divider} />
    <TextInput
      kind="inviteCode"
      testID="friendInviteRedeem.input"
      accessibilityLabel={t('friendInviteRedeemPlacholderText')}
      value={code}
      autoFocus={autoFocus}
      placeholder={t('friendInviteRedeemPlacholderText')}
      placeholderTextColor={style.placeholderText?.color}
      onChangeText={setCode}
      onSubmitEditing={onSubmit}
      style={{
        ...style.textInputStyle,
        ...style.inviteCode,
        width: '100%',
        backgroundColor: 'transparent',
        textAlign: platform.os === 'android' ? 'center' : 'left',
      }}
    />
    <Divider styleName="line" style={style.divider} />
  </View>
)
