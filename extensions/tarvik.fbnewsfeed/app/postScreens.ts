// These screens are loaded together, because customers open posts from the newsfeed.
export { default as Newsfeed } from './Newsfeed'
export { default as PostDetailScreen } from './PostDetailScreen'
