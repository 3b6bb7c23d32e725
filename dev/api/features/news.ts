import { sendList } from '../server/answers'
import type { App } from '../server/request'
import { filledUp, sampleData } from '../server/sampleData'
import type { Text } from '../server/texts'
import type { World } from '../server/world'
import { contents } from './categories'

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
    { de: 'Marille trifft Mohn', en: 'Apricot meets poppy seed' },
    {
      de: '<p>Marille mit Mohn, nach einem Rezept unserer Konditorin Resi aus der Wachau.</p>',
      en: '<p>Apricot and poppy seed, from a recipe by our pastry chef Resi from the Wachau.</p>',
    },
  ),
  story(
    people,
    'shop-4',
    'Mira Novak',
    { de: 'Zehn Jahre Augarten', en: 'Ten years in Augarten' },
    {
      de: '<p>Am Samstag gibt es Torte für alle, und Herr Pospisil sitzt wie jeden Tag an Tisch drei.</p>',
      en: '<p>On Saturday there is cake for everybody, and Mr Pospisil sits at table three, as he does every day.</p>',
    },
  ),
  story(
    beans,
    'bag-nord',
    'Anna Lechner',
    { de: 'Äthiopien zum Filtern', en: 'Ethiopia for your filter' },
    {
      de: '<p>Pfirsich, Schwarztee und ein langer Nachgeschmack: Unsere hellste Röstung ist zurück.</p>',
      en: '<p>Peach, black tea and a long finish: our lightest roast is back.</p>',
    },
  ),
  story(
    cafes,
    'socket',
    'Jakob Winter',
    { de: 'Mehr Strom für eure Geräte', en: 'More power for your devices' },
    {
      de: '<p>Sechs Filialen haben neue Ladeplätze. Du erkennst sie am grünen Punkt auf dem Tisch.</p>',
      en: '<p>Six cafés have new charging spots. Look for the green dot on the table.</p>',
    },
  ),
  story(
    people,
    'poster-reading',
    'Mira Novak',
    { de: 'Wer liest denn da?', en: 'Who is reading there?' },
    {
      de: '<p>Vier junge Stimmen aus Wien lesen im nächsten Monat bei Dorva Ring. Wir haben sie vorab auf eine Melange getroffen.</p>',
      en: '<p>Four young voices from Vienna will read at Dorva Ring. We met them for a Melange beforehand.</p>',
    },
  ),
  story(
    beans,
    'roaster',
    'Anna Lechner',
    { de: 'Was beim Rösten knackt', en: 'What cracks in the roaster' },
    {
      de: '<p>Bei 196 Grad springt die Bohne auf. Warum wir danach noch genau 80 Sekunden warten, erklärt unsere Röstmeisterin.</p>',
      en: '<p>At 196 degrees the bean pops open. Our head roaster explains why we then wait for exactly 80 seconds.</p>',
    },
  ),
  story(
    cafes,
    'water',
    'Jakob Winter',
    { de: 'Wasser bleibt gratis', en: 'Water stays free' },
    {
      de: '<p>Überall, immer und auch ohne Bestellung. Sag einfach Bescheid.</p>',
      en: '<p>Everywhere, always, and even if you order nothing. Just ask.</p>',
    },
  ),
  story(
    people,
    'croissant',
    'Resi Hofer',
    { de: '27 Schichten Butter', en: '27 layers of butter' },
    {
      de: '<p>Um drei Uhr früh faltet unsere Konditorin die ersten Croissants. Ein Besuch in der Backstube.</p>',
      en: '<p>At three in the morning our pastry chef folds the first croissants. A visit to the bakery.</p>',
    },
  ),
  story(
    beans,
    'subscription',
    '',
    { de: 'Das Bohnen-Abo kann jetzt Pause machen', en: 'Your bean subscription can take a break' },
    {
      de: '<p>Urlaub geplant? Mit zwei Klicks im Webshop wartet dein Kaffee auf dich.</p>',
      en: '<p>Going on holiday? Two clicks in the web shop, and your coffee waits for you.</p>',
    },
  ),
  story(
    cafes,
    'poster-market',
    'Jakob Winter',
    { de: 'So war der Hofmarkt', en: 'The courtyard market in pictures' },
    {
      de: '<p>Elf Stände, ein Dreirad und 640 Becher Cold Brew: Danke, dass ihr da wart.</p>',
      en: '<p>Eleven stalls, one tricycle and 640 cups of cold brew: thank you for coming.</p>',
    },
  ),
  story(
    people,
    'mug',
    'Mira Novak',
    { de: 'Die Töpferin hinter unserer Tasse', en: 'The potter behind our mug' },
    {
      de: '<p>Johanna Egger dreht in Gmunden jede Dorva-Tasse von Hand. Keine gleicht der anderen.</p>',
      en: '<p>Johanna Egger turns every Dorva mug by hand in Gmunden. No two are alike.</p>',
    },
  ),
  story(
    beans,
    'webshop',
    '',
    { de: 'Versand jetzt ohne Plastik', en: 'Shipping without plastic' },
    {
      de: '<p>Unsere Päckchen kommen in Karton aus Altpapier, auch das Klebeband.</p>',
      en: '<p>Our parcels now come in recycled cardboard, tape included.</p>',
    },
  ),
  story(
    cafes,
    'poster-brunch',
    'Resi Hofer',
    { de: 'Langer Brunch, jetzt auch am Ring', en: 'Long brunch, now at the Ring too' },
    {
      de: '<p>Jeden Sonntag von 9.30 bis 14 Uhr. Reserviere lieber einen Tisch.</p>',
      en: '<p>Every Sunday from 9.30 a.m. to 2 p.m. Better book a table.</p>',
    },
  ),
  story(
    people,
    'regular',
    'Mira Novak',
    { de: 'Unsere treueste Stammgästin', en: 'Our most loyal guest' },
    {
      de: '<p>Frau Amsel kommt seit 2009 jeden Werktag um 7.05 Uhr. Wir haben sie gefragt, warum.</p>',
      en: '<p>Mrs Amsel has come every working day at 7.05 a.m. since 2009. We asked her why.</p>',
    },
  ),
  story(
    beans,
    'beans',
    'Selin Arslan',
    { de: 'Fünf Fehler mit der Espressokanne', en: 'Five mistakes with a moka pot' },
    {
      de: '<p>Zu viel Hitze ist nur der erste. Mit diesen Handgriffen wird es süß statt bitter.</p>',
      en: '<p>Too much heat is only the first. These steps make it sweet instead of bitter.</p>',
    },
  ),
  story(
    cafes,
    'shop-2',
    'Jakob Winter',
    { de: 'Freitag ist Jazztag', en: 'Friday is jazz day' },
    {
      de: '<p>Das Trio Lindner spielt ab jetzt jede Woche bei Dorva Ring. Der Eintritt ist frei.</p>',
      en: '<p>The Lindner trio now plays at Dorva Ring every week. Entry is free.</p>',
    },
  ),
  story(
    people,
    'poster-latte-art',
    'Selin Arslan',
    { de: 'Was ihr im Kurs gelernt habt', en: 'What you learned in our course' },
    {
      de: '<p>Dreißig Herzen, elf Tulpen und ein sehr überzeugender Elefant.</p>',
      en: '<p>Thirty hearts, eleven tulips and one very convincing elephant.</p>',
    },
  ),
  story(
    beans,
    'trip',
    'Anna Lechner',
    { de: 'Triest, Hafen sieben', en: 'Trieste, pier seven' },
    {
      de: '<p>Hier kommen unsere Säcke an. Ein Vormittag zwischen Kränen und Jute.</p>',
      en: '<p>This is where our sacks arrive. A morning between cranes and jute.</p>',
    },
  ),
  story(
    cafes,
    'lamp',
    '',
    { de: 'Leselampen für lange Abende', en: 'Reading lamps for long evenings' },
    {
      de: '<p>An zwölf Tischen leuchtet es jetzt auf Knopfdruck in der App.</p>',
      en: '<p>Twelve tables now light up at the touch of a button in the app.</p>',
    },
  ),
]

const daysAgo = (i: number) => (i ? `@-${i * 6}d ${['09:00', '12:30', '16:00'][i % 3]}` : '@-3h')

const sampleArticles: Article[] = stories.map((story, i) => ({ id: `article-${i + 1}`, timeUpdated: daysAgo(i), ...story }))

const further = (article: Article, number: number): Article => ({
  ...article,
  id: `article-more-${number}`,
  timeUpdated: `@-${200 + number}d 09:00`,
})

export const articles = sampleData(options => filledUp(sampleArticles, options, further))

export function routes(app: App, world: World) {
  app.get(`${contents}/tarvik.news.articles`, c => sendList(c, 'tarvik.news.articles', articles.of(world), { pageSize: 20 }))
}
