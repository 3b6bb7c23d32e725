const likesAndComments = '{{likeCount}} Likes - {{commentCount}} Comments'

export const en = {
  errorMessage: 'The Facebook Newsfeed is temporarily unavailable',
  noPosts: 'No posts yet',
  listPostView: { postLikesComments: likesAndComments },
  newsfeed: { likeCountText: { zero: '', one: '{{count}} Like', other: '{{count}} Likes' } },
  postDetailScreen: { postHeaderLikesComments: likesAndComments },
}
