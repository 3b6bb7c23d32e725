import type { Text } from '../customers/belongings'

export interface Video {
  id: string
  name: Text
  description: Text
  duration: string
  timeCreated: string
  video: { url: string; thumbnailurl: string | null }
  categories: string[]
}

const themes: [category: string, picture: string, name: Text, description: Text][] = [
  [
    'at-home',
    'melange',
    { de: 'Die perfekte Melange', en: 'The perfect Melange' },
    { de: 'Espresso, Schaum und das richtige Verhältnis.', en: 'Espresso, foam and the right balance.' },
  ],
  [
    'at-home',
    'beans',
    { de: 'Wie fein soll ich mahlen?', en: 'How fine should I grind?' },
    { de: 'Fünf Mahlgrade, fünf Kannen, ein Geschmackstest.', en: 'Five grinds, five pots, one taste test.' },
  ],
  [
    'behind',
    'roaster',
    { de: 'Ein Tag in der Rösterei', en: 'A day at the roastery' },
    { de: 'Um fünf Uhr früh beginnt es zu knacken.', en: 'The cracking starts at five in the morning.' },
  ],
  [
    'recipes',
    'iced-coffee',
    { de: 'Eiskaffee wie im Kaffeehaus', en: 'Iced coffee as in a coffee house' },
    { de: 'Mit Vanilleeis, das langsam schmilzt.', en: 'With vanilla ice cream that melts slowly.' },
  ],
  [
    'recipes',
    'croissant',
    { de: 'Croissants aus der eigenen Küche', en: 'Croissants from your own kitchen' },
    { de: '27 Schichten Butter und ein wenig Geduld.', en: '27 layers of butter and a little patience.' },
  ],
  [
    'behind',
    'latte-art',
    { de: 'Selin gießt einen Schwan', en: 'Selin pours a swan' },
    { de: 'In Zeitlupe und zum Mitmachen.', en: 'In slow motion, to try yourself.' },
  ],
]

export const videos: Video[] = Array.from({ length: 26 }, (_, i) => {
  const [category, picture, name, description] = themes[i % themes.length]
  return {
    id: `video-${i + 1}`,
    name,
    description,
    duration: '0:02',
    timeCreated: `@-${1 + i * 9}d 10:00`,
    video: { url: '/media/pouring.webm', thumbnailurl: i === 7 ? null : `/media/${picture}.jpg` },
    // The first category has more than one page.
    categories: i < 22 ? ['at-home', category] : [category],
  }
})
