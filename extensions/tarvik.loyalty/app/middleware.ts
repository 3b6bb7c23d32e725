import { createInviteLinkHandler } from './invitations/inviteLinks'

export const middleware = [createInviteLinkHandler()]
