import { accountScreen } from './accountScreen'
import { homeScreen } from './homeScreen'

/** A component of a configured screen. The document "showcase" has links to all screens in this file. */
type Node = { id: string; name: string; props?: object }

const node = (name: string, props?: object, id = name): Node => ({ id, name, ...(props && { props }) })
const title = (de: string, en: string) =>
  node(
    'TextComponent',
    { type: 'TITLE', text: { de, en }, style: { container: { marginTop: 30, marginBottom: 10 }, text: { fontWeight: '700' } } },
    `title.${en}`,
  )
/** Adds a margin on the left and right. */
const inset = (id: string, children: Node[], style: object = {}, more: object = {}) =>
  node('RowComponent', { style: { flexDirection: 'column', paddingHorizontal: 15, ...style }, children, ...more }, id)

/** Without this, a component is hidden while the app is offline, unless one inside it works offline. */
const offline = { offlineModeCapable: true }

const buttons = [
  node('ButtonComponent', {
    buttonKey: 'scan_coupon',
    style: { container: { width: null, flex: 1 } },
  }),
  node(
    'ButtonComponent',
    {
      text: { de: 'Filialen', en: 'Cafés' },
      action: { open_type: 'app_screen', screen: 'tarvik.locations.PlacesListScreen', props: { categoryId: 10 } },
      style: { container: { width: null, flex: 1 } },
    },
    'button.places',
  ),
]

/** A home screen with every available component. */
const everyComponent = [
  node('OfflineNotice'),
  node('GenericProfileComponent', {
    withProfilePicture: true,
    statusImagesVisible: true,
    style: { container: { padding: 15 } },
  }),
  node('BannerSwiper', { collectionKey: 'home' }),
  inset(
    'actions',
    [
      node('LoyaltyCardComponent', offline),
      node('RowComponent', { children: buttons, style: { marginVertical: 10, gap: 10 } }, 'buttons'),
    ],
    { marginTop: 15 },
    offline,
  ),
  node('RewardsSlider', { rewardsCategory: 'Featured' }),
  node('RewardsSlider', { rewardsCategory: 'Kaffee', rewardGridItem: { elevation: 2 } }, 'slider.coffee'),
  inset('savings', [node('TotalRewardSavings')], { marginVertical: 10 }),
  node('FavouriteReward', { animation: '/media/congrats.json', style: { animationWrapper: { height: 120 } } }),
  inset('coupon', [title('Code einlösen', 'Redeem a code'), node('CouponCode')]),
  node('GutterComponent', { styleName: 'md-gutter' }),
  node('FeatureSlider'),
  inset('status', [
    title('Dein Status', 'Your status'),
    node('PointPoolComponent', {
      pointPoolId: '1',
      text: {
        de: '<p>Du hast schon <b>{{point_pool_points}}</b> {{pointNamePlural}} gesammelt.</p>',
        en: '<p>You have collected <b>{{point_pool_points}}</b> {{pointNamePlural}} so far.</p>',
      },
    }),
  ]),
  node('LumerraComponent', { statusKey: 'status-image' }),
  inset('help', [node('HelpSection')]),
  inset('rewards', [title('Mehr für deine {{pointNamePlural}}', 'More for your {{pointNamePlural}}')]),
  node('BountyList', { numberOfItems: 3 }),
  node('ContainerComponent', {
    uri: '/media/breakfast.jpg',
    style: { container: { justifyContent: 'flex-end', padding: 15 } },
    children: [node('ButtonComponent', { buttonKey: 'friend_invite_screen', withIcon: true }, 'button.invite')],
  }),
  node('VrelmontCustomerCard', { isOnGenericScreen: true }),
  node('GutterComponent', { styleName: 'md-gutter' }, 'gutter.cards'),
  node('CustomerCard'),
  inset('place', [title('Deine Filiale', 'Your café'), node('PreferredLocation')]),
  node('SubNavigation'),
  node('PageComponent', { pageId: '0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c01' }),
  node('WebViewComponent', { source: { uri: '/pages/site.html' }, style: { height: 240 } }),
  node('ProfileComponent', { layoutType: 'simple' }),
  inset('history', [title('Verlauf', 'History')]),
  node('ActivityFeedComponent'),
  node('ProfileHeader'),
  inset('account', [
    node('ProfileDetails', { containerStyle: { marginVertical: 30 } }),
    node('PushNotificationItem', { showBottomLine: true }),
    node('NewsletterItem', { showBottomLine: true }),
    node('ProfileActionList'),
    node('LinkComponent', {
      linkText: { de: 'Datenschutz', en: 'Privacy' },
      action: { open_type: 'web_view', url: '/pages/privacy.html' },
      style: { containerStyle: { paddingVertical: 20 }, textStyle: { textAlign: 'center', textDecorationLine: 'underline' } },
    }),
    node('LogoutComponent'),
    node('AccountCancelComponent'),
  ]),
]

const rewardFilters = [
  {
    attribute: 'bounty.category',
    type: 'multi-select',
    label: { de: 'Wonach dir ist', en: 'What you feel like' },
    options: [
      { value: 'Featured', name: { de: 'Empfehlungen', en: 'Favourites' } },
      { value: 'Kaffee', name: { de: 'Kaffee', en: 'Coffee' } },
      { value: 'Kuchen', name: { de: 'Kuchen', en: 'Cake' } },
      { value: 'Erlebnis', name: { de: 'Erlebnisse', en: 'Experiences' } },
    ],
  },
  { attribute: 'bounty.needed_points', type: 'range', label: '{{pointNamePlural}}' },
]

const rewardOrder = {
  sortFieldsTitle: { de: 'Zuerst', en: 'First' },
  sortFields: [
    { key: 'needed_points', label: { de: 'Preis in Sternen', en: 'Price in Stars' }, showOrderFields: true },
    { key: 'name', label: 'Name', showOrderFields: true },
  ],
}

const receiptFilters = [
  {
    attribute: 'receipt.favourite',
    type: 'boolean',
    label: { de: 'Favoriten', en: 'Favourites' },
    name: { de: 'Nur Favoriten', en: 'Favourites only' },
  },
]

const receiptOrder = {
  sortFieldsTitle: { de: 'Ordnen nach', en: 'Order by' },
  sortFields: [
    { key: 'time_and_date', label: { de: 'Datum', en: 'Date' }, showOrderFields: true },
    { key: 'total', label: { de: 'Betrag', en: 'Amount' }, showOrderFields: true },
  ],
}

export const screens = {
  home: homeScreen,
  account_screen: accountScreen,
  'sample-tree': { components: everyComponent },
  'sample-list': {
    components: [
      {
        name: 'RowComponent',
        props: {
          style: { justifyContent: 'center', paddingVertical: 16 },
          children: { name: 'ProfileComponent', props: { layoutType: 'simple' } },
        },
      },
    ],
    props: {
      dataType: 'REWARDS',
      uiComponentName: 'RewardListItem',
      pageSize: 10,
      filters: rewardFilters,
      sorting: rewardOrder,
    },
  },
  'digital-receipts': {
    props: {
      dataType: 'DIGITAL_RECEIPTS',
      uiComponentName: 'DigitalReceiptListItem',
      filters: receiptFilters,
      sorting: receiptOrder,
    },
  },
  'sample-grid': { props: { dataType: 'REWARDS', uiComponentName: 'RewardGridItem', numColumns: 2 } },
  'sample-contests': { props: { dataType: 'SWEEPSTAKES', uiComponentName: 'RewardLargeListItem' } },
  'sample-purchases': { props: { dataType: 'FILTERED_ACTIVITIES', uiComponentName: 'ActivityItem' } },
  'sample-tabs': {
    props: {
      tabs: [
        { key: 'sample-grid', title: { de: 'Prämien', en: 'Rewards' }, isListView: true },
        { key: 'sample-contests', title: { de: 'Gewinnen', en: 'Win' }, isListView: true },
        { key: 'sample-purchases', title: { de: 'Einkäufe', en: 'Purchases' }, isListView: true },
        { key: 'account_screen', title: { de: 'Konto', en: 'Account' } },
      ],
    },
  },
}
