import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { kindOf } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { updateProfile } from 'tarvik.auth/app/profile/updateProfile'
import { isProfileOnDevice } from 'tarvik.auth/app/state/selectors'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { isNonEmptyString } from 'tarvik.vrelmont/app/texts/settingsTexts'
import { t } from '../texts'
import { OfferRow, type OfferRowStyle } from './OfferRow'

interface NewsletterItemProps {
  style?: OfferRowStyle
  showBottomLine?: boolean
  /** Draws a divider below the row, if the row is shown. */
  renderDivider?: () => ReactNode
}

/** Subscribes the customer to the client's newsletter, or unsubscribes them. Hidden if the server doesn't know their address. */
export function NewsletterItem({ style, showBottomLine = false, renderDivider }: NewsletterItemProps) {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const isOffered = useSelector(state => getVrelSettings(state, 'auth')?.show_newsletter_field)
  const isUnknownToServer = useSelector(isProfileOnDevice)
  const { isBusy, run } = useBusy()
  if (!isOffered || !isNonEmptyString(user?.email) || isUnknownToServer) return null
  const isSubscribed = user?.notificationpreferences?.is_email_enabled === true

  async function toggle() {
    try {
      await dispatch(updateProfile({ notificationpreferences: { is_email_enabled: !isSubscribed } }))
    } catch (error) {
      console.error('The newsletter preference was not changed:', kindOf(error))
      showAlert(...wordsFor(error, t('newsletter.errorTitle'), t('newsletter.errorMessage')))
    }
  }
  return (
    <>
      <OfferRow
        testID="button.newsletter"
        icon="email"
        label={t('newsletter.label')}
        buttonText={t(isSubscribed ? 'newsletter.buttonTextDisable' : 'newsletter.buttonTextEnable')}
        loading={isBusy}
        showBottomLine={showBottomLine}
        style={style}
        onPress={() => run(toggle)}
      />
      {renderDivider?.()}
    </>
  )
}
