import { sendList } from '../server/answers'
import type { App, Context } from '../server/request'
import type { Text } from '../server/texts'

interface Category {
  id: string
  parent: string
  name: Text
  schema: string
}

const category = (parent: string, schema: string, id: string, de: string, en = de): Category => ({
  id,
  parent,
  schema,
  name: { de, en },
})

/** The app requests content by category. */
const categories: Category[] = [
  category('events', 'tarvik.events.events', 'tastings', 'Verkostungen', 'Tastings'),
  category('events', 'tarvik.events.events', 'courses', 'Kurse', 'Courses'),
  category('events', 'tarvik.events.events', 'evenings', 'Abende', 'Evenings'),
  category('events-single', 'tarvik.events.events', 'all-events', 'Alle Termine', 'All events'),
  category('news', 'tarvik.news.articles', 'beans', 'Bohnen', 'Beans'),
  category('news', 'tarvik.news.articles', 'cafes', 'Filialen', 'Cafés'),
  category('news', 'tarvik.news.articles', 'people', 'Menschen', 'People'),
  category('news-single', 'tarvik.news.articles', 'all-news', 'Alle Neuigkeiten', 'All news'),
  category('videos', 'brivola.video.Videos', 'at-home', 'Zu Hause brühen', 'Brewing at home'),
  category('videos', 'brivola.video.Videos', 'behind', 'Hinter den Kulissen', 'Behind the scenes'),
  category('videos', 'brivola.video.Videos', 'recipes', 'Rezepte', 'Recipes'),
  category('page', 'brivola.page.Page', 'our-roast', 'Unsere Röstung', 'Our roast'),
  category('about', 'brivola.about.About', 'about-us', 'Über uns', 'About us'),
]

const apps = '/api/v1/clients/:client/v1/apps/:app'

/** Path for requesting content. The schema's name is appended to it. */
export const contents = `${apps}/resources`

export function inCategory<T extends { categories: string[] }>(c: Context, rows: T[]): T[] {
  const category = c.req.query('filter[categories]')
  return rows.filter(row => !category || row.categories.includes(category))
}

export function routes(app: App) {
  app.get(`${apps}/categories`, c => {
    const parent = c.req.query('filter[parent]')
    const rows = categories.filter(category => !parent || category.parent === parent)
    return sendList(
      c,
      'brivola.core.categories',
      rows.map(({ id, name, schema }) => ({
        id,
        name,
        relationships: { schema: { data: { type: 'brivola.core.schemas', id: schema } } },
      })),
    )
  })
}
