// One file for both: whoever reads the newsfeed opens a post.
export { default as Newsfeed } from './Newsfeed'
export { default as PostDetailScreen } from './PostDetailScreen'
