const inset = { paddingHorizontal: 15 }
/** Lets two buttons share a row, even on narrow phones. */
const halfWidth = { styleName: 'secondary', style: { container: { width: null, flex: 1 } } }

const title = (id: string, de: string, en: string) => ({
  id,
  name: 'TextComponent',
  props: {
    type: 'TITLE',
    text: { de, en },
    style: { container: { marginTop: 24, marginBottom: 12 }, text: { fontWeight: '700' } },
  },
})

/** Props for components that are also shown while the app is offline. */
const offline = { offlineModeCapable: true }

const column = (id: string, children: object[], style: object = {}, further: object = {}) => ({
  id,
  name: 'RowComponent',
  props: { style: { flexDirection: 'column', ...inset, ...style }, children, ...further },
})

const toAccount = { screen: 'tarvik.loyalty.GenericScreen', props: { configurationKey: 'account_screen' } }

/** The client's home screen: points, customer card, ways to collect points, and rewards. */
export const homeScreen = {
  props: { style: { contentContainerStyle: { paddingBottom: 30 } } },
  components: [
    { id: 'home.offline', name: 'OfflineNotice' },
    {
      id: 'home.profile',
      name: 'GenericProfileComponent',
      props: {
        withProfilePicture: true,
        statusImagesVisible: true,
        action: toAccount,
        style: {
          container: { padding: 15 },
          message: { marginTop: 4 },
          pointsText: { fontFamily: 'Lato', fontSize: 22, fontWeight: '700' },
        },
      },
    },
    column(
      'home.collect',
      [
        { id: 'home.card', name: 'LoyaltyCardComponent', props: offline },
        {
          id: 'home.buttons',
          name: 'RowComponent',
          props: {
            // On tablets, the row is as wide as the button above.
            style: { marginTop: 10, gap: 10, width: '100%', maxWidth: 480, alignSelf: 'center' },
            children: [
              {
                id: 'home.scan',
                name: 'ButtonComponent',
                props: { buttonKey: 'invoice_rksv_scan', testID: 'home.scan', ...halfWidth },
              },
              {
                id: 'home.invite',
                name: 'ButtonComponent',
                props: { buttonKey: 'friend_invite_screen', testID: 'home.invite', ...halfWidth },
              },
            ],
          },
        },
      ],
      {},
      offline,
    ),
    {
      id: 'home.banner',
      name: 'BannerSwiper',
      props: {
        collectionKey: 'home',
        horizontalOffset: 15,
        showPaginationUnderSlides: true,
        style: { containerStyle: { marginTop: 15 } },
      },
    },
    column('home.forYou', [
      title('home.forYou.title', 'Das gibt es für deine {{pointNamePlural}}', 'What your {{pointNamePlural}} get you'),
    ]),
    { id: 'home.rewards', name: 'BountyList', props: { numberOfItems: 5 } },
    column('home.place', [{ id: 'home.place.own', name: 'PreferredLocation' }], { marginTop: 24 }),
    {
      id: 'home.tips',
      name: 'FeatureSlider',
      props: { horizontalOffset: 15, style: { container: { marginTop: 15 }, slideDescription: { marginRight: 40 } } },
    },
    column('home.code', [title('home.code.title', 'Code einlösen', 'Redeem a code'), { id: 'home.coupon', name: 'CouponCode' }]),
    column('home.more', [title('home.more.title', 'Mehr im Treueclub', 'More in the club')]),
    { id: 'home.further', name: 'SubNavigation' },
    column('home.help', [{ id: 'home.help.table', name: 'HelpSection' }], { marginTop: 24 }),
  ],
}
