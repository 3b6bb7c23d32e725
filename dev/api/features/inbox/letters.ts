import { customerData, filledUp } from '../../server/sampleData'
import type { Text } from '../../server/texts'

export interface InboxEntry {
  id: number
  archived: boolean
  is_read: boolean
  message: { message_id: string; title: Text; text: Text; sent_at: string; metadata: { notification_data?: object } }
}

type Entry = [when: string, title: Text, text: Text, target?: object]

const firstLetters: Entry[] = [
  [
    '@-3h',
    { de: 'Deine Melange wartet', en: 'Your Melange is waiting' },
    {
      de: 'Du hast genug {{pointNamePlural}} für eine Melange aufs Haus. Komm vorbei und lass sie dir schmecken!',
      en: 'You have enough {{pointNamePlural}} for a Melange on the house. Drop by and enjoy!',
    },
    { open_type: 'reward_details', reward_id: '101' },
  ],
  [
    '@-1d 17:00',
    { de: 'Neue Ernte aus Huehuetenango', en: 'New harvest from Huehuetenango' },
    {
      de: 'Karamell, Orange und ein Hauch Kakao: Unsere neue Röstung ist da. Wie sie entsteht, liest du auf unserer Seite.',
      en: 'Caramel, orange and a hint of cocoa: our new roast has arrived. Read on our site how it is made.',
    },
    { open_type: 'web_view', url: '/pages/site.html' },
  ],
  [
    '@-2d 12:00',
    { de: '25 {{pointNamePlural}} geschenkt', en: '25 {{pointNamePlural}} for you' },
    { de: 'Danke, dass du so oft bei uns bist!', en: 'Thank you for being with us so often!' },
    {
      open_type: 'congrats_modal',
      title: { de: 'Danke, Mila!', en: 'Thank you, Mila!' },
      body: { de: '25 {{pointNamePlural}} gehören dir.', en: '25 {{pointNamePlural}} are yours.' },
    },
  ],
  [
    '@-4d 09:30',
    { de: 'Frohes Wochenende', en: 'Have a good weekend' },
    { de: 'Am Samstag haben alle Filialen eine Stunde länger offen.', en: 'On Saturday all cafés are open an hour longer.' },
  ],
  ['@-5d 09:30', { de: 'Heute in jeder Filiale: Mohnstrudel', en: 'In every café today: poppy seed strudel' }, ''],
  [
    '@-6d 15:10',
    { de: 'Fragen zu deiner Bestellung?', en: 'Questions about your order?' },
    {
      de: 'Alles zur Lieferung steht auf https://dorva.example/lieferung, und unter +43 1 5550100 erreichst du uns täglich.',
      en: 'Find everything about delivery at https://dorva.example/lieferung, or call us any day on +43 1 5550100.',
    },
  ],
]

const news: [de: string, en: string, deText: string, enText: string][] = [
  [
    'Latte-Art-Kurs: noch Plätze frei',
    'Latte art course: places left',
    'Am Donnerstag um 18 Uhr in der Filiale Mitte.',
    'Thursday at 6 p.m. at Dorva Mitte.',
  ],
  [
    'Die Torte der Woche',
    'Cake of the week',
    'Marille mit Mohn, solange der Vorrat reicht.',
    'Apricot and poppy seed, while it lasts.',
  ],
  [
    'Eigener Becher, Stern dazu',
    'Bring your cup, earn a Star',
    'Wer den eigenen Becher mitbringt, bekommt einen Stern extra.',
    'Bring your own cup and get an extra Star.',
  ],
  [
    'Jazz am Abend',
    'An evening of jazz',
    'Ab 19 Uhr spielt das Trio Lindner in der Filiale Ring.',
    'The Lindner trio plays at Dorva Ring from 7 p.m.',
  ],
  ['Hafermilch ohne Aufpreis', 'Oat milk at no extra charge', 'Ab sofort in allen Filialen.', 'From now on in every café.'],
  [
    'Deine Bohnen sind unterwegs',
    'Your beans are on their way',
    'Morgen zwischen 9 und 12 Uhr klingelt die Post.',
    'Your parcel will arrive tomorrow between 9 and 12.',
  ],
  [
    'Gold: doppelte Sterne am Montag',
    'Gold: double Stars on Monday',
    'Als Gold-Mitglied sammelst du am Montag doppelt.',
    'As a Gold member you collect double on Monday.',
  ],
  [
    'Neues Gewinnspiel',
    'A new contest',
    'Drei Tage Triest für zwei: Mach mit, es dauert eine Minute.',
    'Three days in Trieste for two: join in, it takes a minute.',
  ],
  [
    'Deine Rechnung ist da',
    'Your receipt is here',
    'Du findest sie in der App unter „Digitale Belege“.',
    'You will find it in the app under “Digital receipts”.',
  ],
  [
    'Lesung bei Dorva Ring',
    'A reading at Dorva Ring',
    'Neue Stimmen aus Wien, eine Tasse lang.',
    'New voices from Vienna, for the length of a cup.',
  ],
  [
    'Dorva Nord hat länger offen',
    'Dorva Nord stays open longer',
    'Ab Montag bis 21 Uhr, mit Leselampen.',
    'From Monday until 9 p.m., with reading lamps.',
  ],
  [
    '{{pointNamePlural}} laufen bald ab',
    'Some {{pointNamePlural}} expire soon',
    'Schau nach, welche Prämie dazu passt.',
    'See which reward suits them.',
  ],
  [
    'Röstabend: ein Platz ist frei geworden',
    'Roasting night: a place is free',
    'Dienstag um 18 Uhr. Wer zuerst kommt …',
    'Tuesday at 6 p.m. First come, first served.',
  ],
]

const older: Entry[] = Array.from({ length: 39 }, (_, i) => {
  const [de, en, deText, enText] = news[i % news.length]
  return [`@-${8 + i * 5}d 10:00`, { de, en }, { de: deText, en: enText }]
})

/** Mila's messages. The first three are unread. */
export const letters: InboxEntry[] = [...firstLetters, ...older].map(([sent_at, title, text, target], i) => ({
  id: 1001 + i,
  archived: false,
  is_read: i >= 3,
  message: { message_id: String(7001 + i), title, text, sent_at, metadata: target ? { notification_data: target } : {} },
}))

/** Its text suits all clients, also those that say "Sie". */
const welcome: InboxEntry[] = [
  {
    id: 1,
    archived: false,
    is_read: false,
    message: {
      message_id: '9001',
      title: { de: 'Willkommen!', en: 'Welcome!' },
      text: {
        de: 'Hier erscheinen Neuigkeiten und Angebote.',
        en: 'News and offers will appear here.',
      },
      sent_at: '@-1h',
      metadata: {},
    },
  },
]

const further = ({ message, ...entry }: InboxEntry, number: number): InboxEntry => ({
  ...entry,
  id: 20_000 + number,
  is_read: true,
  message: { ...message, message_id: String(20_000 + number), sent_at: `@-${210 + number}d 10:00` },
})

export const inbox = customerData(options => ({ mila: filledUp(letters, options, further) }), welcome)
