import type { Text } from '../customers/belongings'

export interface Article {
  id: string
  title: Text
  image?: { url: string }
  newsAuthor?: string
  timeUpdated: string
  body: Text
  link?: string
  category: Text
}

const beans = { de: 'Bohnen', en: 'Beans' }
const cafes = { de: 'Filialen', en: 'Cafés' }
const people = { de: 'Menschen', en: 'People' }

type Story = Omit<Article, 'id' | 'timeUpdated'>
const story = (category: Text, picture: string, author: string, title: Text, body: Text, link?: string): Story => ({
  title,
  image: picture ? { url: `/media/${picture}.jpg` } : undefined,
  newsAuthor: author || undefined,
  body,
  link,
  category,
})

const stories: Story[] = [
  story(
    beans,
    'beans',
    'Anna Lechner',
    { de: 'Neue Ernte aus Huehuetenango', en: 'New harvest from Huehuetenango' },
    {
      de: '<p>Im Hochland von Guatemala hat es spät geregnet, und das schmeckt man: Karamell, Orange und ein Hauch Kakao.</p><p>Wir kaufen seit sechs Jahren direkt bei der Familie Morales und zahlen weit über dem Weltmarktpreis. Ab heute steht die neue Ernte in allen Filialen im Regal.</p>',
      en: '<p>The rain came late in the highlands of Guatemala, and you can taste it: caramel, orange and a hint of cocoa.</p><p>We have bought directly from the Morales family for six years, far above the world market price. From today the new harvest is on the shelves of every café.</p>',
    },
    '/pages/site.html',
  ),
  story(
    cafes,
    'shop-3',
    'Jakob Winter',
    { de: 'Dorva Nord hat jetzt bis 21 Uhr offen', en: 'Dorva Nord now opens until 9 p.m.' },
    {
      de: '<p>Wer abends noch lernt, schreibt oder einfach sitzen bleiben will: Ab Montag brennt in der Nordbahnstraße länger Licht.</p>',
      en: '<p>For everyone who studies, writes or simply wants to stay: from Monday the lights are on longer in Nordbahnstraße.</p>',
    },
  ),
  story(
    people,
    'latte-art',
    'Mira Novak',
    { de: 'Unsere Barista Selin ist Zweite von Österreich', en: 'Our barista Selin is second in Austria' },
    {
      de: '<p>Ein Schwan, eine Rosette und ruhige Hände: Bei der Meisterschaft in Linz fehlten ihr nur zwei Punkte zum Titel.</p>',
      en: '<p>A swan, a rosetta and steady hands: at the championship in Linz she missed the title by only two points.</p>',
    },
  ),
  story(
    beans,
    'bag-decaf',
    '',
    { de: 'Entkoffeiniert, aber mit Charakter', en: 'Decaf, but with character' },
    {
      de: '<p>Mit Quellwasser und Kohlensäure entkoffeiniert: Unser Decaf schmeckt nach Haselnuss, nicht nach Kompromiss.</p>',
      en: '<p>Decaffeinated with spring water and carbon dioxide: our decaf tastes of hazelnut, not of compromise.</p>',
    },
  ),
  story(
    cafes,
    'mug',
    'Jakob Winter',
    { de: 'Hunderttausend Becher gespart', en: 'A hundred thousand cups saved' },
    {
      de: '<p>So viele Pappbecher habt ihr uns im letzten Jahr erspart, weil ihr eure eigenen mitbringt. Danke!</p>',
      en: '<p>That is how many paper cups you saved last year by bringing your own. Thank you!</p>',
    },
  ),
  story(
    people,
    '',
    'Anna Lechner',
    { de: 'Wir suchen Verstärkung in der Backstube', en: 'Our bakery is hiring' },
    {
      de: '<p>Du magst frühe Morgen und warme Butter? Schreib uns ein paar Zeilen.</p>',
      en: '<p>Do you like early mornings and warm butter? Write us a few lines.</p>',
    },
    '/pages/site.html',
  ),
  story(
    beans,
    'iced-coffee',
    'Selin Arslan',
    { de: 'Cold Brew für zu Hause: so geht’s', en: 'Cold brew at home: here is how' },
    {
      de: '<p>80 Gramm grob gemahlen auf einen Liter kaltes Wasser, eine Nacht im Kühlschrank, morgens abseihen. Mehr ist es nicht.</p>',
      en: '<p>80 grams, coarsely ground, in a litre of cold water, one night in the fridge, strain in the morning. That is all.</p>',
    },
  ),
  story(
    cafes,
    'cake',
    'Mira Novak',
    { de: 'Die Torte der Woche', en: 'Cake of the week' },
    {
      de: '<p>Marille mit Mohn, nach einem Rezept unserer Konditorin Resi aus der Wachau.</p>',
      en: '<p>Apricot and poppy seed, after a recipe by our pastry chef Resi from the Wachau.</p>',
    },
  ),
]

const daysAgo = (i: number) => (i ? `@-${i * 6}d ${['09:00', '12:30', '16:00'][i % 3]}` : '@-3h')

export const articles: Article[] = Array.from({ length: 26 }, (_, i) => ({
  id: `article-${i + 1}`,
  timeUpdated: daysAgo(i),
  ...stories[i % stories.length],
}))
