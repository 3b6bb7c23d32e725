import { memoWithTexts } from '@app/framework'
import { Caption, View } from '@app/kit'
import {
  CompactItem,
  type ContentItemProps,
  FeaturedItem,
  GridItem,
  LargeItem,
  MediumItem,
  TileItem,
} from 'brivola.cms/app/lists/ContentItem'
import type { ComponentType } from 'react'
import { useTicking } from 'tarvik.vrelmont/app/device/timing'
import { relativeTime } from 'tarvik.vrelmont/app/texts/relativeTime'
import type { Article } from './state'

interface ArticleViewProps {
  articleId: string
  title?: string | null
  imageUrl?: string | null
  author?: string | null
  /** When the article was last changed. */
  date?: string | null
  onPress: (articleId: string) => void
}

export const getItemProps = ({ id, title, image, newsAuthor, timeUpdated }: Article) => ({
  articleId: id,
  title,
  imageUrl: image?.url,
  author: newsAuthor,
  date: timeUpdated,
})

/** Formats a time like "3 days ago". Without a time, returns the text for "now". For an invalid time, returns an empty string. */
export function articleTime(timeUpdated?: string | null): string {
  const time = timeUpdated ?? new Date().toISOString()
  return Date.parse(time) > 0 ? relativeTime(time) : ''
}

const Time = ({ date }: Pick<ArticleViewProps, 'date'>) => {
  const text = useTicking(() => articleTime(date))
  // Without `flexShrink: 0`, browsers shorten the time as well as the author's name.
  return text ? (
    <Caption numberOfLines={1} style={{ flexShrink: 0 }}>
      {text}
    </Caption>
  ) : null
}

/** Shows author and time in one line. If there is too little room, the author's name is shortened. */
export const AuthorAndTime = ({ author, date }: Pick<ArticleViewProps, 'author' | 'date'>) => (
  <View styleName="horizontal v-center">
    {author ? (
      <Caption numberOfLines={1} styleName="collapsible md-gutter-right">
        {author}
      </Caption>
    ) : null}
    <Time date={date} />
  </View>
)

const articleView = (Item: ComponentType<ContentItemProps>, Details: ComponentType<ArticleViewProps> = Time) =>
  memoWithTexts((props: ArticleViewProps) => (
    <Item
      testID={props.articleId}
      title={props.title}
      imageUrl={props.imageUrl}
      details={<Details {...props} />}
      onPress={() => props.onPress(props.articleId)}
    />
  ))

export const FeaturedArticleView = articleView(FeaturedItem, AuthorAndTime)
export const GridArticleView = articleView(GridItem)
export const ListArticleView = articleView(CompactItem)
export const MediumListArticleView = articleView(MediumItem)
export const LargeListArticleView = articleView(LargeItem)
export const TileListArticleView = articleView(TileItem)

export const listLayouts = {
  'compact-list': ListArticleView,
  'medium-list': MediumListArticleView,
  'large-list': LargeListArticleView,
  'tile-list': TileListArticleView,
}
