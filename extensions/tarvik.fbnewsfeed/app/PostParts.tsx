import { Caption, Image, Row, Subtitle, Text, Tile, TouchableOpacity, View } from '@app/kit'
import type { ReactNode } from 'react'
import { LinkedText } from 'tarvik.core-ui/app/linkedText/LinkedText'
import { Ago } from 'tarvik.vrelmont/app/texts/Ago'
import { type Comment, type Post, pictureOf } from './socialPage'
import { t } from './texts'

interface AuthorProps {
  picture?: string
  name?: string
  time?: string
  children?: ReactNode
}

const avatar = { width: 40, height: 40, borderRadius: 20 }

/** Shows the author's picture and name, and when they wrote the post or comment. */
export const Author = ({ picture, name, time, children }: AuthorProps) => (
  <Row>
    {picture ? <Image accessible={false} source={{ uri: picture }} style={avatar} /> : null}
    <View styleName="flexible">
      <Subtitle numberOfLines={3}>{name}</Subtitle>
      <Caption>
        <Ago time={time} />
      </Caption>
      {children}
    </View>
  </Row>
)

/** Returns values for the placeholders in texts: the numbers of likes and comments, alone and with a noun ("3 likes"). */
export function countsOf({ likes, comments }: Post) {
  const [likeCount, commentCount] = [likes, comments].map(list => list?.summary?.total_count ?? 0)
  return { likeCount, commentCount, likes: t('likes', { count: likeCount }), comments: t('comments', { count: commentCount }) }
}

interface ListPostProps {
  post: Post
  profilePicture?: string
  showsCounts: boolean
  linkColor?: string
  onPress: () => void
}

export function ListPostView({ post, profilePicture, showsCounts, linkColor, onPress }: ListPostProps) {
  const picture = pictureOf(post)
  return (
    <TouchableOpacity testID={`post.${post.id}`} accessibilityRole="button" onPress={onPress}>
      <Author picture={profilePicture} name={post.from?.name} time={post.created_time}>
        <LinkedText linkStyle={{ color: linkColor }}>{post.message ?? ''}</LinkedText>
      </Author>
      {picture ? (
        <Tile>
          <Image styleName="large" accessible={false} style={{ resizeMode: 'contain' }} source={{ uri: picture }} />
        </Tile>
      ) : null}
      <View styleName={showsCounts ? 'md-gutter' : 'md-gutter-top'}>
        {showsCounts && <Caption>{t('listPostView.postLikesComments', countsOf(post))}</Caption>}
      </View>
    </TouchableOpacity>
  )
}

interface ListCommentProps {
  comment: Comment
  /** The id of the client's page. Comments by the page itself show `profilePicture`. */
  infoId?: string
  profilePicture?: string
}

export function ListCommentView({ comment, infoId, profilePicture }: ListCommentProps) {
  const { from, message, created_time: time } = comment
  if (!message) return null
  return (
    <Row>
      {infoId && from?.id === infoId && profilePicture ? (
        <Image accessible={false} source={{ uri: profilePicture }} style={avatar} />
      ) : null}
      <View styleName="flexible">
        <View styleName="horizontal space-between">
          {from?.name ? <Subtitle>{from.name}</Subtitle> : null}
          <Caption>
            <Ago time={time} />
          </Caption>
        </View>
        <Text>{message}</Text>
      </View>
    </Row>
  )
}
