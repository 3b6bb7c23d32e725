/*
 * Offers to invite friends, as a button or a card depending on the layout, and passes the press to
 * home.inviteFriends.
 */
import { t } from '../../texts'
import type { SectionProps } from '../types'
import { CollectOption } from './CollectOption'

export function FriendInviteSection({ home }: SectionProps) {
  // The switch is on as soon as the server sends friend-invites settings, whatever they contain.
  if (!home.features.friendInvitesEnabled) return null
  return (
    <CollectOption
      home={home}
      testID="button.friendInvite"
      iconName="friend_invite"
      defaultIcon="add-friend"
      text={t('friendInviteButtonText')}
      title={t('friendInviteCardSectionTitle')}
      description={t('friendInviteCardSectionDescription')}
      action={t('friendInviteCardSectionAction')}
      onPress={home.inviteFriends}
    />
  )
}
