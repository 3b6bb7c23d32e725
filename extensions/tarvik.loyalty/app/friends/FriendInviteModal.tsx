import { Modal } from '@app/device/modal'
import { Button, bindStyle, Divider, Icon, ScrollView, type StyleOf, Text, Title, View } from '@app/kit'
import { selectClientName } from '@app/settings/selectors'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { useSelector } from 'brivola.redux/app/state'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { t as kitText } from 'tarvik.vrelmont/app/texts'
import { ext } from '../names'
import { t } from '../texts'
import { InviteQrCode, RawCode } from './inviteCode'
import { getInviteSettings, shareFriendInviteCode } from './shareInvitation'

type Look = StyleOf<'tarvik.loyalty.FriendInviteModal' | 'tarvik.loyalty.FriendInviteRedeemModal'>

interface FriendInviteModalProps {
  visible: boolean
  /** Called when the customer closes the modal. The caller then has to hide it. */
  onFinishPressed: () => void
}

/** Delay before the share sheet opens: on iOS, it can't open while a modal is closing. */
const MODAL_CLOSES_S = 0.2

/** Shows the customer's invite code, with buttons to send it to friends. */
export const FriendInviteModal = bindStyle(ext('FriendInviteModal'))<FriendInviteModalProps>(props => {
  const { visible, onFinishPressed, style } = props
  const clientName = useSelector(selectClientName)
  const inviteCode = useSelector(getCustomerRelationship).invite_code ?? ''
  const settings = useSelector(getInviteSettings) ?? {}
  const { invite_url: inviteUrl, invitee_accept_points, inviter_accept_points: earned = 0 } = settings

  async function shareCode() {
    onFinishPressed()
    await delay(MODAL_CLOSES_S)
    await shareFriendInviteCode({ inviteUrl, inviteCode, inviteeAcceptPoints: invitee_accept_points ?? 0, clientName })
  }
  if (!visible) return null
  return (
    <Modal transparent visible onRequestClose={onFinishPressed}>
      <View testID="modal.friendInvite" accessibilityViewIsModal style={style.modalContainer}>
        <View style={style.modalInnerContainer}>
          <CloseButton style={style} onPress={onFinishPressed} />
          <Title style={style.modalTitle}>{t('friendInviteModalTitle')}</Title>
          <ScrollView style={{ alignSelf: 'stretch', flexGrow: 0 }}>
            <InviteQrCode inviteUrl={inviteUrl} inviteCode={inviteCode} style={style.qrCodeBox} />
            <Text styleName="h-center md-gutter-bottom" style={style.modalText}>
              {t('friendInviteModalDescription', { count: earned, inviterAcceptPoints: earned })}
            </Text>
            <Divider styleName="line" style={style.divider} />
            <RawCode inviteCode={inviteCode} style={{ code: style.modalText, iconColor: style.actionButton?.backgroundColor }} />
            <Divider styleName="line" style={style.divider} />
          </ScrollView>
          <VrelButton
            fullWidth
            testID="button.shareInviteCode"
            viewStyle={{ marginTop: 15 }}
            buttonStyle={style.actionButton}
            onPress={shareCode}
          >
            <Text style={style.actionButtonText}>{t('friendInviteModalButtonText')}</Text>
          </VrelButton>
        </View>
      </View>
    </Modal>
  )
})

export const CloseButton = ({ style, onPress }: { style: Look; onPress?: () => void }) => (
  <Button
    styleName="clear"
    testID="button.close"
    accessibilityLabel={kitText('accessibility.headerCloseButtonLabel')}
    style={style.closeButton}
    onPress={onPress}
  >
    <Icon name="close" style={style.closeIcon} />
  </Button>
)
