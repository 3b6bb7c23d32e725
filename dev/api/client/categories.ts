import type { Text } from '../customers/belongings'

export interface Category {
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

/** Content is chosen by its category: some stand beside two others, some are alone. */
export const categories: Category[] = [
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
