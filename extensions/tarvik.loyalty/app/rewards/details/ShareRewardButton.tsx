import { showAlert } from '@app/device/alert'
import { SHEET_CLOSED, share } from '@app/device/share'
import { readableOn, Text, variable } from '@app/kit'
import { path, readFailure } from '@app/resources'
import { BASE_URL } from '@app/settings'
import { getAppSettings, getVrelSettings, selectClientName } from '@app/settings/selectors'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getStore } from 'brivola.redux/app/store'
import { StyleSheet } from 'react-native'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { isNonEmptyString } from 'tarvik.vrelmont/app/texts/settingsTexts'
import { createUrl, getInviteSettings } from '../../friends/shareInvitation'
import type { Id } from '../../records'
import { t } from '../../texts'

/**
 * Returns the text to share, with a link to the reward. If the client allows it, the link contains the customer's invite code,
 * which can earn them points. Without this code, the text promises no points to friends.
 */
function createInvitation(rewardId: Id) {
  const state = getStore().getState()
  const slug = getAppSettings(state)?.client_slug
  if (!isNonEmptyString(slug)) throw new Error('The client has no pages')
  const { invite_code } = getCustomerRelationship(state)
  const withCode = getVrelSettings(state, 'loyalty')?.share_rewards?.friend_invite_enabled && invite_code
  const url = createUrl(BASE_URL + path`/app/${slug}/r/${rewardId}/`, withCode ? { invite_code } : {})
  const clientName = selectClientName(state)
  const count = withCode ? (getInviteSettings(state)?.invitee_accept_points ?? 0) : 0
  return {
    subject: t('friendInviteShareSubject', { clientName }),
    message: t('shareIncentive.shareMessage', { count, url, clientName }),
  }
}

async function shareReward(rewardId: Id) {
  try {
    await share({ ...createInvitation(rewardId), title: '', url: '' })
  } catch (error) {
    if (readFailure(error).code === SHEET_CLOSED) return
    console.debug('The reward could not be shared')
    showAlert(t('friendInviteScreen.errorTitle'), t('shareIncentive.errorMessage'))
  }
}

export function ShareRewardButton({ rewardId, viewStyle }: { rewardId: Id; viewStyle?: object }) {
  const color = variable('primaryButtonBackgroundColor')
  const textColor = readableOn(variable('backgroundColor'), color, variable('text.color'))
  const outline = {
    borderColor: color,
    backgroundColor: 'transparent',
    borderWidth: variable('buttonBaseBorderWidth') || StyleSheet.hairlineWidth,
  }
  return (
    <VrelButton
      testID="button.shareReward"
      iconName="share-icon"
      defaultIcon="share-android"
      iconStyle={{ color: textColor, tintColor: textColor }}
      buttonStyle={outline}
      viewStyle={viewStyle}
      onPress={() => shareReward(rewardId)}
    >
      <Text style={{ color: textColor }}>{t('shareIncentive.shareButtonText')}</Text>
    </VrelButton>
  )
}
