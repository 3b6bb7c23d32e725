import { bindStyle, Caption, Divider, Image, ListView, Screen, ScrollView, View } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import { usePagedQuery } from '@app/resources/usePagedQuery'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useCallback } from 'react'
import { useWindowDimensions } from 'react-native'
import { LinkedText } from 'tarvik.core-ui/app/linkedText/LinkedText'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { ext } from './names'
import { Author, countsOf, ListCommentView } from './PostParts'
import { type Comment, nextPage, type Post, picturesOf, readPage } from './socialPage'
import { t } from './texts'

interface Params {
  post?: Post
  profilePicture?: string
  infoId?: string
  showUserGeneratedContent?: boolean
}

/** Returns a post's comments. The post itself contains the first ones, and the others are loaded page by page. */
function useComments({ id, comments }: Post) {
  const next = comments?.paging?.next ?? ''
  return usePagedQuery<Comment>({
    // The comments are part of the key, because a reloaded post may contain new ones.
    queryKey: [ext('comments'), id, comments],
    fetchPage: async address =>
      address ? readPage<Comment>(address) : { results: comments?.data, next: nextPage(comments?.paging, decodeSafely(next)) },
    refetchOnMount: false,
  })
}

const decodeSafely = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

const noPost: Post = { id: '' }

export default bindStyle(ext('PostDetailScreen'))<ScreenProps<Params>>(({ route, style }) => {
  const { post = noPost, profilePicture, infoId, showUserGeneratedContent } = getRouteParams({ route })
  const comments = useComments(post)
  const header = <PostHeader {...{ post, profilePicture }} showsCounts={showUserGeneratedContent} color={style.featuredColor} />
  const renderComment = useCallback(
    (comment: Comment) => <ListCommentView {...{ comment, infoId, profilePicture }} />,
    [infoId, profilePicture],
  )
  return (
    <Screen testID="screen.post">
      {showUserGeneratedContent && post.comments ? (
        <ListView
          data={comments.items}
          loading={comments.status.isBusy}
          onLoadMore={comments.status.hasMore ? comments.next : undefined}
          renderRow={renderComment}
          renderHeader={() => header}
        />
      ) : (
        <ScrollView>{header}</ScrollView>
      )}
    </Screen>
  )
})

interface PostHeaderProps {
  post: Post
  profilePicture?: string
  showsCounts?: boolean
  /** The colour of links, and of the dots below the pictures. */
  color?: string
}

function PostHeader({ post, profilePicture, showsCounts, color = 'transparent' }: PostHeaderProps) {
  return (
    <>
      <PostPictures pictures={picturesOf(post)} color={color} />
      <Author picture={profilePicture} name={post.from?.name} time={post.created_time} />
      <Divider styleName="line" />
      {post.message ? (
        <View styleName="content md-gutter">
          <LinkedText linkStyle={{ color }}>{post.message}</LinkedText>
        </View>
      ) : null}
      {showsCounts && (
        <View styleName="md-gutter-horizontal md-gutter-bottom">
          <Caption>{t('postDetailScreen.postHeaderLikesComments', countsOf(post))}</Caption>
        </View>
      )}
    </>
  )
}

const dot = { width: 10, height: 10, borderRadius: 5, marginHorizontal: 4 }
const SECONDS = 6

function PostPictures({ pictures, color }: { pictures: string[]; color: string }) {
  const { width } = useWindowDimensions()
  const draw = (uri: string) => (
    <Image key={uri} styleName="large-square" accessible={false} style={{ resizeMode: 'contain' }} source={{ uri }} />
  )
  if (!pictures.length) return null
  if (pictures.length === 1) return <ScalableImage accessible={false} source={{ uri: pictures[0]! }} width={width} />
  return (
    <Carousel
      width={width}
      height={width}
      interval={SECONDS}
      dot={<View style={{ ...dot, borderWidth: 1, borderColor: color }} />}
      activeDot={<View style={{ ...dot, backgroundColor: color }} />}
    >
      {pictures.map(draw)}
    </Carousel>
  )
}
