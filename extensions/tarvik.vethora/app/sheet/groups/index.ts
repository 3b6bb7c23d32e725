import type { Entries } from '@app/kit'
import { channelEntries } from './channels'
import { chatEntries } from './chat'
import { groupScreenEntries } from './groupScreens'

/** Groups of customers and their chats, for apps that have them. */
export const groupEntries: Entries = {
  ...groupScreenEntries,
  ...channelEntries,
  ...chatEntries,
}
