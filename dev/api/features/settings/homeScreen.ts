const inset = { paddingHorizontal: 15 }
/** Two buttons share a row, on the narrowest phones too. */
const half = { container: { width: null, flex: 1 }, button: { paddingHorizontal: 10 } }

const title = (id: string, de: string, en: string) => ({
  id,
  name: 'TextComponent',
  props: {
    type: 'TITLE',
    text: { de, en },
    style: { container: { marginTop: 24, marginBottom: 12 }, text: { fontWeight: '700' } },
  },
})

/** The card is at hand without internet too. */
const offline = { offlineModeCapable: true }

const across = { paddingHorizontal: 0, marginHorizontal: '-12.5%' }

const column = (id: string, children: object[], style: object = {}, further: object = {}) => ({
  id,
  name: 'RowComponent',
  props: { style: { flexDirection: 'column', ...inset, ...style }, children, ...further },
})

const toAccount = { screen: 'tarvik.loyalty.GenericScreen', props: { configurationKey: 'account_screen' } }

/** What customers come for: their points, the card, the ways to collect, and what they get for it. */
export const homeScreen = {
  props: { style: { contentContainerStyle: { paddingBottom: 30 } } },
  components: [
    { id: 'home.offline', name: 'OfflineNotice' },
    {
      id: 'home.profile',
      name: 'GenericProfileComponent',
      props: { withProfilePicture: true, statusImagesVisible: true, action: toAccount, style: { container: { padding: 15 } } },
    },
    {
      id: 'home.tips',
      name: 'FeatureSlider',
      props: { horizontalOffset: 15, style: { container: { marginBottom: 15 }, slideDescription: { marginRight: 40 } } },
    },
    { id: 'home.banner', name: 'BannerSwiper', props: { collectionKey: 'home' } },
    column(
      'home.collect',
      [
        // Buttons take 80 % of their row: in a row of 125 % the card's is as wide as the two below it.
        column('home.cardRow', [{ id: 'home.card', name: 'LoyaltyCardComponent', props: offline }], across, offline),
        {
          id: 'home.buttons',
          name: 'RowComponent',
          props: {
            style: { marginTop: 10, gap: 10 },
            children: [
              {
                id: 'home.scan',
                name: 'ButtonComponent',
                props: { buttonKey: 'invoice_rksv_scan', testID: 'home.scan', style: half },
              },
              {
                id: 'home.invite',
                name: 'ButtonComponent',
                props: { buttonKey: 'friend_invite_screen', testID: 'home.invite', style: half },
              },
            ],
          },
        },
        { id: 'home.place', name: 'PreferredLocation', props: { style: { container: { marginTop: 15 } } } },
      ],
      { marginTop: 15 },
      offline,
    ),
    column('home.forYou', [title('home.forYou.title', 'Das gibt es für deine Sterne', 'What your Stars get you')]),
    { id: 'home.rewards', name: 'BountyList', props: { numberOfItems: 5 } },
    column('home.code', [title('home.code.title', 'Code einlösen', 'Redeem a code'), { id: 'home.coupon', name: 'CouponCode' }]),
    column('home.more', [title('home.more.title', 'Mehr im Treueclub', 'More in the club')]),
    { id: 'home.further', name: 'SubNavigation' },
    column('home.help', [{ id: 'home.help.table', name: 'HelpSection' }], { marginTop: 24 }),
  ],
}
