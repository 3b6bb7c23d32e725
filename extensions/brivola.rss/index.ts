// What other extensions may use.
export {
  createRenderAttachment,
  getAttachments,
  getImageAttachments,
  getLeadAttachment,
  getLeadImageUrl,
  isLeadAttachment,
} from './app/attachments'
export { displayLocalNotification } from './app/displayLocalNotification'
export { buildFeedUrl, loadFeed, loadNextFeedPage, rssFeed } from './app/feeds'
export { ext } from './app/names'
export { RssListScreen, useFeed } from './app/RssListScreen'
