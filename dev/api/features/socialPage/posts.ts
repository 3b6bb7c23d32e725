import { filledUp, sampleData } from '../../server/sampleData'
import type { Text } from '../../server/texts'

/** The first posts on the client's social media page. Later posts repeat their texts and pictures. */
const texts: [text: Text, picture: string, more?: string[]][] = [
  [
    {
      de: 'Guten Morgen, Wien! Die Croissants sind noch warm. 🥐',
      en: 'Good morning, Vienna! The croissants are still warm. 🥐',
    },
    'croissant',
  ],
  [
    {
      de: 'Freitag ist Jazztag: Das Trio Lindner spielt ab 19 Uhr bei Dorva Ring.',
      en: 'Friday is jazz day: the Lindner trio plays at Dorva Ring from 7 p.m.',
    },
    'poster-jazz',
    ['poster-brunch', 'poster-cupping'],
  ],
  [{ de: 'Wer errät, wie viele Bohnen in eine Melange kommen?', en: 'Can you guess how many beans go into a Melange?' }, 'beans'],
  [
    {
      de: 'Unser Hofmarkt in Bildern. Danke, dass so viele da waren!',
      en: 'Our courtyard market in pictures. Thank you all for coming!',
    },
    'poster-market',
    ['bag-mitte', 'bag-ring', 'cake'],
  ],
  [
    {
      de: 'Selin ist Zweite von Österreich. Wir sind ein bisschen sehr stolz.',
      en: 'Selin is second in Austria. We are just a little very proud.',
    },
    'latte-art',
  ],
  [
    {
      de: 'Ab heute im Regal: die neue Ernte aus Huehuetenango.',
      en: 'On the shelf from today: the new harvest from Huehuetenango.',
    },
    'bag-ring',
  ],
  [
    { de: 'Regentag. Fensterplatz. Buch. Mehr braucht es nicht.', en: 'Rainy day. Window seat. Book. That is all you need.' },
    'poster-reading',
  ],
  [
    {
      de: 'Nur ein Gedanke zum Wochenende: Torte ist auch ein Frühstück.',
      en: 'Just a thought for the weekend: cake is breakfast, too.',
    },
    '',
  ],
  [
    {
      de: 'Herr Pospisil trinkt heute seinen zehntausendsten kleinen Braunen. Prost!',
      en: 'Mr Pospisil is having his ten thousandth espresso today. Cheers!',
    },
    'shop-4',
  ],
  [
    { de: 'Neu an der Bar: Cold Brew mit einer Scheibe Zitrone.', en: 'New at the bar: cold brew with a slice of lemon.' },
    'iced-coffee',
  ],
  [
    { de: 'Eigener Becher dabei? Dann gibt es einen Stern extra. 💚', en: 'Brought your own cup? That is an extra Star. 💚' },
    'mug',
  ],
  [
    {
      de: 'Röstabend am Dienstag. Es knackt, es duftet, es sind noch drei Plätze frei.',
      en: 'Roasting night on Tuesday. It cracks, it smells wonderful, three places are left.',
    },
    'roaster',
    ['poster-roasting'],
  ],
  [{ de: 'Welche Torte sollen wir nächste Woche backen?', en: 'Which cake shall we bake next week?' }, 'cake'],
]

const people = ['Hannah Pichler', 'Lukas Ebner', 'Amira Haddad', 'Felix Kainz', 'Dorva Kaffee']
const remarks: Text[] = [
  { de: 'So gut!', en: 'So good!' },
  { de: 'Bis gleich 😊', en: 'See you soon 😊' },
  { de: 'Gibt es die auch ohne Nüsse?', en: 'Do you have it without nuts?' },
  { de: 'Mein liebster Platz in Wien.', en: 'My favourite place in Vienna.' },
  { de: 'Danke dir! ☕', en: 'Thank you! ☕' },
]

const comment = (post: number, i: number) => ({
  id: `${post}_${i + 1}`,
  from: { id: i % 5 === 4 ? '1009' : String(2000 + (i % 5)), name: people[i % 5] },
  message: remarks[i % 5],
  created_time: `@-${post * 2}d`,
})

const media = (picture: string) => ({ media: { image: { src: `/media/${picture}.jpg` } } })

export const socialPage = {
  id: '1009',
  username: 'dorva.kaffee',
  name: 'Dorva Kaffee',
  fan_count: 8421,
  picture: { data: { url: '/media/logo.png' } },
}

const samplePosts = Array.from({ length: 40 }, (_, i) => {
  const [message, picture, more] = texts[i % texts.length]
  const comments = i % 3 === 0 ? 23 : i % 4
  return {
    id: `1009_${i + 1}`,
    message,
    created_time: i ? `@-${i * 2}d` : '@-2h',
    from: { name: 'Dorva Kaffee' },
    attachments: picture
      ? {
          data: [
            {
              ...media(picture),
              ...(more ? { subattachments: { data: [picture, ...more].map(name => ({ type: 'photo', ...media(name) })) } } : {}),
            },
          ],
        }
      : undefined,
    likes: { summary: { total_count: 180 - i * 3 } },
    allComments: Array.from({ length: comments }, (_, n) => comment(i + 1, n)),
  }
})

export const socialPosts = sampleData(options =>
  filledUp(samplePosts, options, (post, number) => ({ ...post, id: `1009_${100_000 + number}` })),
)
