/** English menu titles of the sample documents, by their German titles. */
const titles: Record<string, string> = {
  Treueclub: 'Loyalty club',
  Prämien: 'Rewards',
  Gewinnspiele: 'Prize draws',
  Kaffeepass: 'Coffee pass',
  'Freunde einladen': 'Invite friends',
  'Sterne senden': 'Send Stars',
  Verlauf: 'History',
  'Alle Bausteine': 'All components',
  Liste: 'List',
  Reiter: 'Tabs',
  Belege: 'Receipts',
  'Rechnung einreichen': 'Send a receipt',
  Belegarchiv: 'Receipt archive',
  Fundbüro: 'Lost property',
  'Digitale Belege': 'Digital receipts',
  Filialen: 'Cafés',
  'Filialen mit Karte': 'Cafés with a map',
  'Filialen mit Symbolen': 'Cafés with icons',
  Inhalte: 'Contents',
  Termine: 'Events',
  'Termine, eine Kategorie': 'Events, one category',
  Neuigkeiten: 'News',
  'Neuigkeiten, groß': 'News, large',
  Speisekarte: 'Menu',
  Seiten: 'Pages',
  'Unsere Röstung': 'Our roast',
  'Über uns': 'About us',
  Bohnen: 'Beans',
  Anfragen: 'Requests',
  Bestellungen: 'Orders',
  Nachrichten: 'Messages',
  Medien: 'Media',
  'Meine Videos': 'My videos',
  'Videos aus einem Feed': 'Videos from a feed',
  Webseite: 'Web page',
  Brücke: 'Bridge',
  Lizenz: 'Licence',
  Abmelden: 'Log out',
  'Mein Konto': 'My account',
  Allergene: 'Allergens',
  'Nur für Gold': 'Gold only',
  'Konto klassisch': 'Account, classic',
  'Konto neu': 'Account, new',
  'Profil klassisch': 'Profile, classic',
  'Profil neu': 'Profile, new',
  Passwort: 'Password',
  'Mein Bereich': 'My area',
}

interface Document {
  data: object
  included: { id: string; attributes: Record<string, any> }[]
}

/** Adds the English titles. The server then returns each title in the requested language. */
export const inBothLanguages = ({ data, included }: Document) => ({
  data,
  included: included.map(item => {
    const { title } = item.attributes
    return titles[title] ? { ...item, attributes: { ...item.attributes, title: { de: title, en: titles[title] } } } : item
  }),
})
