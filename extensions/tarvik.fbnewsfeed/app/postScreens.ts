// Bundled into one chunk, because customers open posts from the newsfeed.
export { default as Newsfeed } from './Newsfeed'
export { default as PostDetailScreen } from './PostDetailScreen'
