const inset = { marginHorizontal: 15 }

/** The client's account screen: profile, actions, and signing out at the end. */
export const accountScreen = {
  props: { style: { contentContainerStyle: { paddingTop: 20, paddingBottom: 40 } } },
  components: [
    { id: 'account.header', name: 'ProfileHeader' },
    { id: 'account.details', name: 'ProfileDetails', props: { containerStyle: { marginTop: 30, ...inset } } },
    {
      id: 'account.more',
      name: 'RowComponent',
      props: {
        style: { flexDirection: 'column', ...inset },
        children: [
          {
            id: 'account.settings',
            name: 'TextComponent',
            props: {
              type: 'SUBTITLE',
              text: { de: 'Rund ums Konto', en: 'All about your account' },
              style: { container: { marginTop: 30 }, text: { fontWeight: 'bold' } },
            },
          },
          { id: 'account.push', name: 'PushNotificationItem', props: { showBottomLine: true } },
          { id: 'account.newsletter', name: 'NewsletterItem', props: { showBottomLine: true } },
          { id: 'account.actions', name: 'ProfileActionList' },
          {
            id: 'account.logout',
            name: 'LogoutComponent',
            props: { style: { container: { marginTop: 30, paddingHorizontal: 0 } } },
          },
          { id: 'account.delete', name: 'AccountCancelComponent', props: { style: { container: { marginTop: 10 } } } },
        ],
      },
    },
  ],
}
