import { customerData, filledUp, sampleData } from '../../server/sampleData'
import type { Text } from '../../server/texts'
import type { Form } from '../forms/forms'

/** A reward or contest as the client defines it. `rewardsOf.ts` adds what depends on the customer. */
export interface Reward {
  id: number
  name: Text
  description: Text
  picture: string
  category: string
  reward_type: number
  needed_points: number
  /** The reward costs points that only count at this shop. To limit where a reward is valid, say so in its description. */
  shop?: number
  /** The kind of points that the reward costs, by its id in `pointPools`. The app calls all kinds except stamps "points". */
  pool?: string
  require_shop_when_redeemed?: boolean
  consume_points?: boolean
  /** Customers activate this reward instead of redeeming it. If `deactivatable`, they can undo that. */
  activation?: 'deactivatable' | 'for good'
  /** How many are left, for all customers together. */
  availability?: number
  /** The original number. By default, this is `availability` before the first redemption. */
  amount?: number
  single_use?: boolean
  /** Only customers with exactly this status can redeem the reward, not those with a higher one. */
  required_status?: { id: number; name: Text }
  throttle?: { redeem_limit: number; redeem_limit_time_range: 'day' | 'week' | 'month' | 'year' | 'always' }
  show_confirmation_dialog?: 'always' | 'never' | 'points_consumed'
  bounty_redeem_alert_header?: Text
  bounty_redeem_alert_text?: Text
  redeem_description?: Text
  /** Only appears with `shipping` or `instant`. For vouchers, use `redeem_description`. */
  redeem_success_alert_text?: Text
  shipping?: boolean
  /** Customers get no voucher, for example because they have reserved something in the reward's form. */
  instant?: boolean
  app_form?: Form
  variation_groups?: { key: string; name: Text; placeholder: Text; random: boolean; options: { value: string; label: Text }[] }[]
  free_usages?: { count: number; valid_until: string | null }[]
  /** The reward's number in the till. */
  condition_id?: string
  valid_from?: string
  /** Needs a time. Otherwise, the offer ends when its last day begins: `2027-03-31T23:59:59+02:00`. */
  valid_until?: string
  promo_redeem_types?: { type: 'TEXT' | 'BARCODE' | 'QR_CODE' | 'LINK'; uri?: string }[]
  promo_info_text?: Text
  contest?: 'points' | 'highscore' | 'free'
  ranks?: number
}

const reward = (
  id: number,
  needed_points: number,
  category: string,
  picture: string,
  name: Text,
  description: Text,
  more: Partial<Reward> = {},
): Reward => ({
  id,
  name,
  description,
  picture: `/media/${picture}.jpg`,
  category,
  reward_type: 0,
  needed_points,
  ...more,
})

const variations: Reward['variation_groups'] = [
  {
    key: 'cake',
    name: { de: 'Torte', en: 'Cake' },
    placeholder: { de: 'Welche Torte?', en: 'Which cake?' },
    random: false,
    options: [
      { value: 'sacher', label: { de: 'Schokolade mit Marille', en: 'Chocolate and apricot' } },
      { value: 'poppy', label: { de: 'Mohn mit Zwetschke', en: 'Poppy seed and plum' } },
      { value: 'curd', label: { de: 'Topfen mit Himbeere', en: 'Curd and raspberry' } },
    ],
  },
  {
    key: 'topping',
    name: { de: 'Dazu', en: 'With it' },
    placeholder: '',
    random: true,
    options: [
      { value: 'cream', label: { de: 'Schlagobers', en: 'Whipped cream' } },
      { value: 'berries', label: { de: 'Beeren', en: 'Berries' } },
    ],
  },
]

const mugForm: Form = {
  id: 51,
  title: { de: 'Deine Tasse', en: 'Your mug' },
  description: '',
  form_definition: {
    hide_form_submission_history: true,
    sections: [
      {
        name: '',
        fields: [
          {
            key: 'engraving',
            name: { de: 'Name auf der Tasse', en: 'Name on the mug' },
            type: 'text',
            required: true,
            show_title: true,
            placeholder: { de: 'z. B. Mila', en: 'e.g. Mila' },
          },
        ],
      },
    ],
  },
}

const courseForm: Form = {
  id: 52,
  title: { de: 'Zum Kurs', en: 'About the course' },
  description: '',
  form_definition: {
    hide_form_submission_history: true,
    sections: [
      {
        name: '',
        fields: [
          {
            key: 'experience',
            name: { de: 'Hast du schon eine Maschine zu Hause?', en: 'Do you have a machine at home?' },
            type: 'checkbox',
          },
          {
            key: 'wish',
            name: { de: 'Was möchtest du lernen?', en: 'What would you like to learn?' },
            type: 'multiline-text',
            show_title: true,
          },
        ],
      },
    ],
  },
}

const sampleRewards: Reward[] = [
  reward(
    101,
    100,
    'Featured',
    'melange',
    { de: 'Melange', en: 'Melange' },
    {
      de: '<p>Ein Espresso, viel Milchschaum und ein Glas Wasser: unser Klassiker aufs Haus, in jeder Filiale.</p>',
      en: '<p>An espresso, plenty of milk foam and a glass of water: our classic on the house, in every café.</p>',
    },
    {
      redeem_description: {
        de: '<p>Im nächsten Schritt bekommst du einen Gutschein. Zeig ihn an der Bar.</p>',
        en: '<p>In the next step, you get a voucher. Show it at the bar.</p>',
      },
    },
  ),
  reward(
    102,
    500,
    'Featured',
    'breakfast',
    { de: 'Frühstück für zwei', en: 'Breakfast for two' },
    {
      de: '<p>Zwei Heißgetränke, zwei Eier, Croissants, Marmelade aus der Wachau und Zeit füreinander. Täglich bis 12 Uhr.</p>',
      en: '<p>Two hot drinks, two eggs, croissants, jam from the Wachau and time for each other. Daily until noon.</p>',
    },
  ),
  reward(
    103,
    60,
    'Kuchen',
    'cake',
    { de: 'Stück Torte', en: 'Slice of cake' },
    {
      de: '<p>Täglich frisch aus unserer Backstube in Ottakring. Such dir deine Torte und deine Filiale aus.</p>',
      en: '<p>Fresh every day from our bakery in Ottakring. Choose your cake and your café.</p>',
    },
    { require_shop_when_redeemed: true, variation_groups: variations },
  ),
  reward(
    104,
    0,
    'Webshop',
    'webshop',
    { de: '10 % im Webshop', en: '10% off in the web shop' },
    {
      de: '<p>Auf alle Bohnen, auch auf die Probierpakete. Der Code gilt 30 Tage.</p>',
      en: '<p>On all beans, sample boxes included. The code is valid for 30 days.</p>',
    },
    {
      reward_type: 3,
      activation: 'for good',
      show_confirmation_dialog: 'never',
      promo_redeem_types: [{ type: 'TEXT' }, { type: 'BARCODE' }, { type: 'QR_CODE' }, { type: 'LINK', uri: '/pages/site.html' }],
      promo_info_text: {
        de: '<p>Gib den Code an der Kassa des Webshops ein.</p>',
        en: '<p>Enter the code at the web shop’s checkout.</p>',
      },
    },
  ),
  reward(
    105,
    150,
    'Kaffee',
    'mug',
    { de: 'Dorva-Tasse', en: 'Dorva mug' },
    {
      de: '<p>Handgedreht in Gmunden, mit deinem Namen am Boden. Wir schicken sie dir nach Hause.</p>',
      en: '<p>Turned by hand in Gmunden, with your name on its base. We send it to your home.</p>',
    },
    {
      shipping: true,
      app_form: mugForm,
      availability: 2,
      throttle: { redeem_limit: 1, redeem_limit_time_range: 'month' },
      redeem_success_alert_text: {
        de: 'Deine Tasse ist in etwa zwei Wochen bei dir.',
        en: 'Your mug will be with you in about two weeks.',
      },
    },
  ),
  reward(
    106,
    200,
    'Erlebnis',
    'latte-art',
    { de: 'Latte-Art-Kurs', en: 'Latte art course' },
    {
      de: '<p>Zwei Stunden an der Maschine: Herz, Tulpe und Rosette. Jeden Donnerstag um 18 Uhr in der Filiale Mitte.</p>',
      en: '<p>Two hours at the machine: heart, tulip and rosetta. Every Thursday at 6 p.m. at Dorva Mitte.</p>',
    },
    {
      reward_type: 5,
      instant: true,
      app_form: courseForm,
      redeem_success_alert_text: {
        de: 'Dein Platz ist reserviert. Wir freuen uns auf dich!',
        en: 'Your place is booked. See you there!',
      },
    },
  ),
  reward(
    107,
    0,
    'Service',
    'lamp',
    { de: 'Leselampe', en: 'Reading lamp' },
    {
      de: '<p>Schalte die Lampe an deinem Platz ein, so lange du liest.</p>',
      en: '<p>Switch on the lamp at your table for as long as you read.</p>',
    },
    { reward_type: 7, activation: 'deactivatable', show_confirmation_dialog: 'never' },
  ),
  reward(
    108,
    0,
    'Service',
    'socket',
    { de: 'Ladeplatz', en: 'Charging spot' },
    {
      de: '<p>Strom für dein Telefon, an jedem Tisch mit grünem Punkt.</p>',
      en: '<p>Power for your phone, at every table with a green dot.</p>',
    },
    { reward_type: 7, activation: 'for good' },
  ),
  reward(
    109,
    10,
    'Kaffee',
    'tenth-coffee',
    { de: 'Kaffee für zehn Stempel', en: 'Coffee for ten stamps' },
    {
      de: '<p>Zehn Stempel im Kaffeepass, und der nächste Kaffee gehört dir.</p>',
      en: '<p>Ten stamps in your coffee pass, and the next coffee is yours.</p>',
    },
    { pool: '2' },
  ),
  reward(
    110,
    30,
    'Kuchen',
    'croissant',
    { de: 'Croissant am Ring', en: 'Croissant at the Ring' },
    {
      de: '<p>Noch warm, mit Blick auf die Straßenbahn. Nur bei Dorva Ring.</p>',
      en: '<p>Still warm, with a view of the tram. Only at Dorva Ring.</p>',
    },
    { shop: 2 },
  ),
  reward(
    111,
    300,
    'Erlebnis',
    'platinum-breakfast',
    { de: 'Platin-Frühstück', en: 'Platinum breakfast' },
    {
      de: '<p>Ein Vormittag am langen Tisch, mit unserem Röster und allem, was die Küche kann.</p>',
      en: '<p>A morning at the long table, with our roaster and the best of our kitchen.</p>',
    },
    { required_status: { id: 13, name: { de: 'Platin', en: 'Platinum' } } },
  ),
  reward(
    112,
    0,
    'Kaffee',
    'welcome-coffee',
    { de: 'Willkommenskaffee', en: 'Welcome coffee' },
    { de: '<p>Dein erster Kaffee im Treueclub geht auf uns.</p>', en: '<p>Your first coffee as a member is on us.</p>' },
    { single_use: true },
  ),
  reward(
    113,
    80,
    'Kaffee',
    'subscription',
    { de: 'Abo-Kaffee', en: 'Subscription coffee' },
    {
      de: '<p>In deinem Bohnen-Abo stecken drei Tassen zum Mitnehmen.</p>',
      en: '<p>Your bean subscription includes three cups to go.</p>',
    },
    {
      free_usages: [
        { count: 2, valid_until: '@+12d' },
        { count: 1, valid_until: '@+43d' },
      ],
    },
  ),
  reward(
    114,
    0,
    'Kaffee',
    'water',
    { de: 'Glas Wasser', en: 'Glass of water' },
    {
      de: '<p>Wiener Hochquellwasser mit einer Scheibe Zitrone. Immer gratis.</p>',
      en: '<p>Vienna’s mountain spring water with a slice of lemon. Always free.</p>',
    },
    { show_confirmation_dialog: 'never' },
  ),
  reward(
    115,
    90,
    'Kaffee',
    'iced-coffee',
    { de: 'Eiskaffee', en: 'Iced coffee' },
    {
      de: '<p>Mit Vanilleeis und Schlagobers. Ab nächstem Monat.</p>',
      en: '<p>With vanilla ice cream and whipped cream. From next month.</p>',
    },
    { valid_from: '@+30d' },
  ),
  reward(
    116,
    40,
    'Webshop',
    'beans',
    { de: 'Probierpaket', en: 'Sample box' },
    {
      de: '<p>Drei Röstungen zu je 50 Gramm. Mit dem Code legst du sie im Webshop gratis zu deiner Bestellung.</p>',
      en: '<p>Three roasts of 50 grams each. The code adds them to your web shop order for free.</p>',
    },
    {
      reward_type: 3,
      bounty_redeem_alert_text: {
        de: 'Du bekommst dann einen Code für den Webshop.',
        en: 'You will then get a code for the web shop.',
      },
      redeem_description: {
        de: '<p>Im nächsten Schritt bekommst du einen Code für den Webshop.</p>',
        en: '<p>In the next step, you get a code for the web shop.</p>',
      },
      promo_redeem_types: [{ type: 'TEXT' }, { type: 'QR_CODE' }],
      promo_info_text: {
        de: '<p>Gib den Code an der Kassa des Webshops ein.</p>',
        en: '<p>Enter the code at the web shop’s checkout.</p>',
      },
    },
  ),
  reward(
    117,
    3,
    'Kaffee',
    'bag-mitte',
    { de: 'Kaffeesackerl per Post', en: 'Coffee bag by post' },
    {
      de: '<p>100 Gramm unserer Hausröstung. Drei Stempel genügen, das Porto zahlen wir.</p>',
      en: '<p>100 grams of our house roast. Three stamps will do, and we pay the postage.</p>',
    },
    { pool: '2', shipping: true },
  ),
  reward(
    118,
    6,
    'Erlebnis',
    'roaster',
    { de: 'Führung durch die Rösterei', en: 'Tour of the roastery' },
    {
      de: '<p>Eine Stunde zwischen Säcken und Trommeln, mit Verkostung. Du zahlst mit deinem Guthaben.</p>',
      en: '<p>An hour between sacks and drums, with a tasting. You pay from your wallet.</p>',
    },
    {
      pool: '3',
      reward_type: 5,
      instant: true,
      redeem_success_alert_text: {
        de: 'Du bist dabei: Samstag um 11 Uhr in Ottakring.',
        en: 'You are in: Saturday at 11 a.m. in Ottakring.',
      },
    },
  ),
]

/** Both app stores require that each prize draw links to its rules. */
const rules = {
  de: '<p><a href="/pages/draws.html">Teilnahmebedingungen der Gewinnspiele</a></p>',
  en: '<p><a href="/pages/draws.html">Rules of the prize draws</a></p>',
}

const sampleContests: Reward[] = [
  reward(
    201,
    0,
    'Featured',
    'trip',
    { de: 'Kaffeereise', en: 'Coffee journey' },
    {
      de: `<p>Drei Tage Triest für zwei: Hafen, Röstereien und der beste Capo in B der Stadt.</p>${rules.de}`,
      en: `<p>Three days in Trieste for two: the harbour, roasteries and the city’s best Capo in B.</p>${rules.en}`,
    },
    { contest: 'free', valid_until: '@+25d' },
  ),
  reward(
    202,
    50,
    'Erlebnis',
    'roaster',
    { de: 'Röster für einen Tag', en: 'Roaster for a day' },
    {
      de: `<p>Röste mit uns deine eigene Mischung und nimm fünf Kilo davon mit nach Hause.</p>${rules.de}`,
      en: `<p>Roast your own blend with us and take five kilos of it home.</p>${rules.en}`,
    },
    { contest: 'points', valid_until: '@+18d' },
  ),
  reward(
    203,
    0,
    'Kaffee',
    'regular',
    { de: 'Stammgast des Monats', en: 'Regular of the month' },
    {
      de: `<p>Die zehn treuesten Gäste des Monats trinken eine Woche lang gratis.</p>${rules.de}`,
      en: `<p>The month’s ten most loyal guests drink for free for a week.</p>${rules.en}`,
    },
    { contest: 'highscore', ranks: 10, valid_until: '@+9d' },
  ),
  reward(
    204,
    0,
    'Featured',
    'lottery',
    { de: 'Sofortgewinn', en: 'Instant win' },
    {
      de: `<p>Jeder Einkauf kann gewinnen: einen Kaffee, ein Frühstück oder ein Jahr lang beides.</p>${rules.de}`,
      en: `<p>Every purchase can win: a coffee, a breakfast, or a year of both of them for free.</p>${rules.en}`,
    },
    { contest: 'free', reward_type: 8, valid_until: '@+40d' },
  ),
  reward(
    205,
    0,
    'Featured',
    'easter',
    { de: 'Osternest', en: 'Easter nest' },
    {
      de: `<p>Hundert Nester waren in unseren Filialen versteckt. Danke fürs Suchen!</p>${rules.de}`,
      en: `<p>A hundred nests were hidden in our cafés. Thank you for searching!</p>${rules.en}`,
    },
    { contest: 'free', valid_until: '@-20d' },
  ),
]

const further = (reward: Reward, number: number): Reward => ({
  ...reward,
  id: 10_000 + number,
  name:
    typeof reward.name === 'string'
      ? `${reward.name} ${number}`
      : { de: `${reward.name.de} ${number}`, en: `${reward.name.en} ${number}` },
})

export const rewards = sampleData(options => filledUp(sampleRewards, options, further))

export const contests = sampleData(options => filledUp(sampleContests, options, further))

/** A customer's history with one reward or contest. */
export interface RewardHistory {
  redeemed?: number
  activated?: boolean
  participates?: boolean
  rank?: number
}

/** Each customer's history, by the id of the reward or contest. */
export const rewardHistory = customerData<Record<string, RewardHistory>>(
  () => ({ mila: { 108: { activated: true }, 112: { redeemed: 1 }, 203: { participates: true, rank: 4 } } }),
  {},
)
