import { sendList } from '../server/answers'
import type { App } from '../server/request'
import { filledUp, sampleData } from '../server/sampleData'
import type { Text } from '../server/texts'
import type { World } from '../server/world'
import { contents, inCategory } from './categories'

interface Video {
  id: string
  name: Text
  description: Text
  duration: string
  timeCreated: string
  video: { url: string; thumbnailurl: string | null }
  categories: string[]
}

type Texts = { de: string; en: string }

export const films: [category: string, picture: string, name: Texts, description: Texts][] = [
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
  [
    'at-home',
    'water',
    { de: 'Welches Wasser passt?', en: 'Which water is right?' },
    { de: 'Wien hat Glück. Für alle anderen gibt es einen Trick.', en: 'Vienna is lucky. For everybody else there is a trick.' },
  ],
  [
    'at-home',
    'subscription',
    { de: 'Bohnen richtig aufheben', en: 'Keeping beans fresh' },
    { de: 'Warum der Kühlschrank keine gute Idee ist.', en: 'Why the fridge is not a good idea.' },
  ],
  [
    'behind',
    'cake',
    { de: 'Eine Torte in zwei Minuten', en: 'A cake in two minutes' },
    { de: 'Resi glasiert, wir schauen zu.', en: 'Resi glazes, we watch.' },
  ],
  [
    'at-home',
    'mug',
    { de: 'Filterkaffee von Hand', en: 'Pour-over by hand' },
    { de: 'Drei Güsse, drei Minuten, eine Tasse.', en: 'Three pours, three minutes, one cup.' },
  ],
  [
    'recipes',
    'breakfast',
    { de: 'Das Ei zum Frühstück', en: 'The breakfast egg' },
    { de: 'Sechs Minuten zehn. Nicht mehr.', en: 'Six minutes ten. No more.' },
  ],
  [
    'at-home',
    'tenth-coffee',
    { de: 'Die Espressokanne zähmen', en: 'Taming the moka pot' },
    { de: 'Kleine Flamme, offener Deckel.', en: 'Low heat, open lid.' },
  ],
  [
    'behind',
    'trip',
    { de: 'Kaffee kommt mit dem Schiff', en: 'Coffee comes by ship' },
    { de: 'Ein Vormittag im Hafen von Triest.', en: 'A morning in the port of Trieste.' },
  ],
  [
    'at-home',
    'latte-art',
    { de: 'Milch schäumen ohne Maschine', en: 'Foaming milk without a machine' },
    { de: 'Mit einem Schraubglas geht es auch.', en: 'A jam jar does the job.' },
  ],
  [
    'recipes',
    'cake',
    { de: 'Mohntorte mit Marille', en: 'Poppy seed cake with apricot' },
    { de: 'Das Rezept, nach dem ihr am öftesten fragt.', en: 'The recipe you ask for most.' },
  ],
  [
    'at-home',
    'roaster',
    { de: 'Röstgrad: hell oder dunkel?', en: 'Light or dark roast?' },
    { de: 'Was sich in der Tasse wirklich ändert.', en: 'What really changes in your cup.' },
  ],
  [
    'behind',
    'shop-1',
    { de: 'Um sechs wird aufgesperrt', en: 'Opening up at six' },
    { de: 'Mit Emir durch die erste Stunde bei Dorva Mitte.', en: 'The first hour at Dorva Mitte with Emir.' },
  ],
  [
    'at-home',
    'iced-coffee',
    { de: 'Cold Brew über Nacht', en: 'Cold brew overnight' },
    { de: 'Drei Zutaten: Kaffee, Wasser, Schlaf.', en: 'Three ingredients: coffee, water, sleep.' },
  ],
  [
    'recipes',
    'poster-brunch',
    { de: 'Brunch für acht', en: 'Brunch for eight' },
    { de: 'Alles, was du am Vorabend schaffst.', en: 'Everything you can do the night before.' },
  ],
  [
    'at-home',
    'welcome-coffee',
    { de: 'Die Mühle reinigen', en: 'Cleaning your grinder' },
    { de: 'Zwei Minuten, die man schmeckt.', en: 'Two minutes that you can taste.' },
  ],
  [
    'behind',
    'poster-jazz',
    { de: 'Soundcheck am Ring', en: 'Sound check at the Ring' },
    { de: 'Das Trio Lindner, zehn Minuten vor dem Konzert.', en: 'The Lindner trio, ten minutes before the concert.' },
  ],
  [
    'at-home',
    'melange',
    { de: 'Einspänner mit Obers', en: 'Einspänner with whipped cream' },
    { de: 'Warum das Obers kalt sein muss.', en: 'Why the cream has to be cold.' },
  ],
  [
    'recipes',
    'croissant',
    { de: 'Croissants vom Vortag', en: 'Yesterday’s croissants' },
    { de: 'Mit Mandelcreme werden sie besser als frisch.', en: 'Almond cream makes them better than fresh.' },
  ],
  [
    'behind',
    'mug',
    { de: 'Johanna dreht unsere Tasse', en: 'Johanna turns our mug' },
    { de: 'Aus einem Klumpen Ton in vier Minuten.', en: 'From a lump of clay in four minutes.' },
  ],
  [
    'recipes',
    'platinum-breakfast',
    { de: 'Granola aus dem Ofen', en: 'Granola from the oven' },
    { de: 'Haferflocken, Honig und 20 Minuten.', en: 'Oats, honey and 20 minutes.' },
  ],
  [
    'behind',
    'poster-market',
    { de: 'Aufbau für den Hofmarkt', en: 'Setting up the courtyard market' },
    { de: 'Ein Hof, elf Stände, im Zeitraffer.', en: 'One courtyard, eleven stalls, in time lapse.' },
  ],
]

const sampleVideos: Video[] = films.map(([category, picture, name, description], i) => ({
  id: `video-${i + 1}`,
  name,
  description,
  duration: '0:02',
  timeCreated: `@-${1 + i * 9}d 10:00`,
  video: { url: '/media/pouring.webm', thumbnailurl: i === 7 ? null : `/media/${picture}.jpg` },
  // The first category has more than one page.
  categories: i < 22 ? ['at-home', category] : [category],
}))

const further = (video: Video, number: number): Video => ({
  ...video,
  id: `video-more-${number}`,
  timeCreated: `@-${250 + number}d 10:00`,
  categories: ['at-home'],
})

export const videos = sampleData(options => filledUp(sampleVideos, options, further))

export function routes(app: App, world: World) {
  app.get(`${contents}/brivola.video.Videos`, c =>
    sendList(c, 'brivola.video.Videos', inCategory(c, videos.of(world)), { pageSize: 20 }),
  )
}
