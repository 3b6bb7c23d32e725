/** Posts of the client's social page; comments are counted on from these. */
const texts: [text: string, picture: string, more?: string[]][] = [
  ['Guten Morgen, Wien! Die Croissants sind noch warm. 🥐', 'croissant'],
  ['Freitag ist Jazztag: Das Trio Lindner spielt ab 19 Uhr bei Dorva Ring.', 'poster-jazz', ['poster-brunch', 'poster-cupping']],
  ['Wer errät, wie viele Bohnen in eine Melange kommen?', 'beans'],
  ['Unser Hofmarkt in Bildern. Danke, dass so viele da waren!', 'poster-market', ['bag-mitte', 'bag-ring', 'cake']],
  ['Selin ist Zweite von Österreich. Wir sind ein bisschen sehr stolz.', 'latte-art'],
  ['Ab heute im Regal: die neue Ernte aus Huehuetenango.', 'bag-ring'],
  ['Regentag. Fensterplatz. Buch. Mehr braucht es nicht.', 'poster-reading'],
  ['Nur ein Gedanke zum Wochenende: Torte ist auch ein Frühstück.', ''],
]

const people = ['Hannah Pichler', 'Lukas Ebner', 'Amira Haddad', 'Felix Kainz', 'Dorva Kaffee']
const remarks = ['So gut!', 'Bis gleich 😊', 'Gibt es die auch ohne Nüsse?', 'Mein liebster Platz in Wien.', 'Danke dir! ☕']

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

export const socialPosts = Array.from({ length: 40 }, (_, i) => {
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

const films: [title: string, picture: string, text: string][] = [
  ['Die perfekte Melange', 'melange', 'Espresso, Schaum und das richtige Verhältnis.'],
  ['Ein Tag in der Rösterei', 'roaster', 'Um fünf Uhr früh beginnt es zu knacken.'],
  ['Latte Art: das Herz', 'latte-art', 'In zwei Minuten erklärt, in zwei Wochen gelernt.'],
  ['Eiskaffee wie im Kaffeehaus', 'iced-coffee', 'Mit Vanilleeis, das langsam schmilzt.'],
  ['Torte des Monats', 'cake', 'Resi zeigt, wie die Glasur glänzt.'],
]

/** Forty films: the entries of every video feed. */
export const feedFilms = Array.from({ length: 40 }, (_, i) => {
  const [title, picture, text] = films[i % films.length]
  return {
    number: i + 1,
    title: i < films.length ? title : `${title} (${Math.floor(i / films.length) + 1})`,
    picture: `/media/${picture}.jpg`,
    text,
    created: `@-${1 + i * 4}d 10:00`,
  }
})
