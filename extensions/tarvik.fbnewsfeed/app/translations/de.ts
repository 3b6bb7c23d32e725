const likesAndComments = '{{likeCount}} Likes - {{commentCount}} Kommentare'

export const de = {
  errorMessage: 'Der Facebook Newsfeed ist zurzeit leider nicht verfügbar',
  noPosts: 'Noch keine Beiträge',
  listPostView: { postLikesComments: likesAndComments },
  newsfeed: { likeCountText: { zero: '', one: '{{count}} gefällt das', other: '{{count}} gefällt das' } },
  postDetailScreen: { postHeaderLikesComments: likesAndComments },
}
