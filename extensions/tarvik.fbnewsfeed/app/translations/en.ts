const likesAndComments = '{{likes}} - {{comments}}'

export const en = {
  errorMessage: 'The Facebook Newsfeed is temporarily unavailable',
  noPosts: 'No posts yet',
  listPostView: { postLikesComments: likesAndComments },
  likes: { one: '{{count}} Like', other: '{{count}} Likes' },
  comments: { one: '{{count}} Comment', other: '{{count}} Comments' },
  newsfeed: { likeCountText: { zero: '', one: '{{count}} Like', other: '{{count}} Likes' } },
  postDetailScreen: { postHeaderLikesComments: likesAndComments },
}
