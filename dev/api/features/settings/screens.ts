import { accountScreen } from './accountScreen'

/** Screens that the client puts together himself: the configuration document "showcase" opens them. */
const text = (type: string, de: string, en: string) => ({ name: 'TextComponent', props: { type, text: { de, en } } })

/** One of every component that such a screen may hold. */
const everyComponent = [
  { name: 'OfflineNotice' },
  { name: 'ProfileHeader' },
  {
    name: 'GenericProfileComponent',
    props: { withProfilePicture: true, statusImagesVisible: true, style: { container: { padding: 15 } } },
  },
  { name: 'ProfileComponent', props: { layoutType: 'simple' } },
  { name: 'BannerSwiper', props: { collectionKey: 'home' } },
  text('HEADING', 'Dein Treueclub', 'Your club'),
  { name: 'GutterComponent', props: { styleName: 'md-gutter' } },
  { name: 'FeatureSlider' },
  {
    name: 'ContainerComponent',
    props: {
      style: { container: { padding: 15 } },
      children: [
        { name: 'LoyaltyCardComponent' },
        {
          name: 'RowComponent',
          props: {
            children: [
              { name: 'ButtonComponent', props: { buttonKey: 'scan_coupon', withIcon: true } },
              {
                name: 'ButtonComponent',
                props: {
                  text: { de: 'Filialen', en: 'Cafés' },
                  action: { open_type: 'app_screen', screen: 'tarvik.locations.PlacesListScreen' },
                },
              },
            ],
          },
        },
        { name: 'CouponCode' },
      ],
    },
  },
  { name: 'RewardsSlider', props: { categoryName: 'Featured' } },
  { name: 'BountyList', props: { numberOfItems: 3 } },
  { name: 'FavouriteReward' },
  { name: 'TotalRewardSavings' },
  { name: 'LumerraComponent', props: { statusKey: 'status-image' } },
  {
    name: 'PointPoolComponent',
    props: {
      pointPoolId: '1',
      text: {
        de: '<p>Auf deiner Stempelkarte: <b>{{point_pool_points}}</b></p>',
        en: '<p>On your stamp card: <b>{{point_pool_points}}</b></p>',
      },
    },
  },
  { name: 'HelpSection' },
  { name: 'CustomerCard' },
  { name: 'VrelmontCustomerCard' },
  { name: 'PreferredLocation' },
  { name: 'SubNavigation' },
  { name: 'PageComponent', props: { pageId: '0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c01' } },
  { name: 'WebViewComponent', props: { source: { uri: '/pages/site.html' }, style: { height: 240 } } },
  { name: 'ActivityFeedComponent' },
  { name: 'ProfileDetails' },
  { name: 'PushNotificationItem' },
  { name: 'NewsletterItem' },
  { name: 'ProfileActionList' },
  {
    name: 'LinkComponent',
    props: { linkText: { de: 'Datenschutz', en: 'Privacy' }, action: { open_type: 'web_view', url: '/pages/privacy.html' } },
  },
  { name: 'LogoutComponent' },
  { name: 'AccountCancelComponent' },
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
  { attribute: 'bounty.needed_points', type: 'range', label: { de: 'Sterne', en: 'Stars' } },
]

const rewardOrder = {
  sortFieldsTitle: { de: 'Zuerst', en: 'First' },
  sortFields: [
    { key: 'needed_points', label: { de: 'Preis in Sternen', en: 'Price in stars' }, showOrderFields: true },
    { key: 'name', label: 'Name', showOrderFields: true },
  ],
}

export const screens = {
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
