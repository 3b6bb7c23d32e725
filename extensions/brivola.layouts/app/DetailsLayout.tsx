import { bindStyle, Divider, ScrollView, ShimmerPlaceholder, Title, View } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import type { ComponentProps, ComponentType, ReactNode } from 'react'
import type { ScrollViewProps } from 'react-native'
import { ext } from './names'

/** Shows grey shapes in place of a record's page while it loads. */
export const DetailsSkeletonPlaceholder = bindStyle(ext('DetailsSkeletonPlaceholder'))(({ style }) => (
  <View styleName="flexible" testID="skeleton.details">
    <ShimmerPlaceholder style={style.image} />
    <View style={style.contentContainer}>
      <ShimmerPlaceholder style={style.titleLine} />
      <ShimmerPlaceholder style={style.longLine} />
      <ShimmerPlaceholder style={style.shortLine} />
      <ShimmerPlaceholder style={style.longLine} />
      <ShimmerPlaceholder style={style.shortLine} />
    </View>
  </View>
))

interface DetailsLayoutProps {
  isLoading?: boolean
  /** If set, replaces the page with a message. */
  emptyStateViewProps?: ComponentProps<typeof LoadFailure>
  /** Drawn at the top of the page. */
  LeadImage?: ComponentType
  title?: string
  onScroll?: ScrollViewProps['onScroll']
  children?: ReactNode
}

const EVERY_FRAME_MS = 16

/** Draws the page of one record: picture, title and the caller's content. */
export const DetailsLayout = bindStyle(ext('DetailsLayout'))<DetailsLayoutProps>(props => {
  const { isLoading = false, emptyStateViewProps, LeadImage, title = '', onScroll, children } = props
  if (isLoading) return <DetailsSkeletonPlaceholder />
  if (emptyStateViewProps) return <LoadFailure {...emptyStateViewProps} />
  return (
    <ScrollView onScroll={onScroll} scrollEventThrottle={EVERY_FRAME_MS}>
      {LeadImage ? <LeadImage /> : null}
      <View styleName="solid">
        {title ? (
          <View styleName={LeadImage ? undefined : 'lg-gutter-bottom'} testID="details.title">
            <Title styleName="xl-gutter-top md-gutter-bottom md-gutter-horizontal h-center">{title}</Title>
          </View>
        ) : null}
        {children}
      </View>
      <Divider />
    </ScrollView>
  )
})
