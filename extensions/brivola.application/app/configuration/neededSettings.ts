import type { ShortcutSettings } from '@app/settings/configuration'

type Names = (keyof ShortcutSettings)[]

const configured: Names = ['configurationKey']
const places: Names = ['categoryId', 'filterDefinition']
const page: Names = ['pageId', 'greeting']
const category: Names = ['parentCategory']
const feed: Names = ['feedUrl']
const address: Names = ['url']

/** For each screen, the settings that define its content. At least one of them must be set. */
export const neededSettings: Record<string, Names> = {
  'tarvik.loyalty.GenericScreen': configured,
  'tarvik.loyalty.GenericListScreen': configured,
  'tarvik.loyalty.GenericTabScreen': configured,
  'tarvik.loyalty.StampPassDetailsScreen': ['stampPassKey'],
  'tarvik.form-builder.FormScreen': ['form_id'],
  'tarvik.locations.PlacesListScreen': places,
  'tarvik.locations.MaterialPlacesListScreen': places,
  'tarvik.locations.PlacesListWithIcons': places,
  'tarvik.locations.PlaceDetails': ['placeId', 'customUserfieldKey'],
  'tarvik.page.PageScreen': page,
  'tarvik.page.ClearNavbarLargePageScreen': page,
  'tarvik.cms.GenericListScreen': ['cmsModelKey'],
  'tarvik.fbnewsfeed.Newsfeed': ['fbPageName'],
  'tarvik.web-view.WebViewScreen': address,
  'brivola.web-view.WebViewScreen': address,
  'brivola.about.AboutScreen': category,
  'brivola.page.PageScreen': category,
  'brivola.video.VideosList': category,
  'brivola.rss-videos.VideosList': feed,
  'brivola.vimeo.VimeoList': feed,
  'brivola.youtube.YoutubeVideosScreen': feed,
}
