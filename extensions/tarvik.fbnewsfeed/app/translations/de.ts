const likesAndComments = '{{likes}} - {{comments}}'

export const de = {
  errorMessage: 'Der Facebook Newsfeed ist zurzeit leider nicht verfügbar',
  noPosts: 'Noch keine Beiträge',
  listPostView: { postLikesComments: likesAndComments },
  likes: { one: '{{count}} Like', other: '{{count}} Likes' },
  comments: { one: '{{count}} Kommentar', other: '{{count}} Kommentare' },
  newsfeed: { likeCountText: { zero: '', one: '{{count}} gefällt das', other: '{{count}} gefällt das' } },
  postDetailScreen: { postHeaderLikesComments: likesAndComments },
}
