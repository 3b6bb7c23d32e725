import { memoWithTexts } from '@app/framework'
import { bindStyle, PullToRefresh, Spinner } from '@app/kit'
import type { ComponentProps } from 'react'

/** Pull-to-refresh in the client's colours. Pass it as a list's `refreshControl`. */
export const RefreshControl = bindStyle('tarvik.loyalty.RefreshControl')<ComponentProps<typeof PullToRefresh>>(
  ({ style, ...props }) => {
    const { tintColor, colors, progressBackgroundColor, ...frame } = style
    return (
      <PullToRefresh
        tintColor={tintColor}
        colors={[colors].flat()}
        progressBackgroundColor={progressBackgroundColor}
        {...props}
        // On Android and in browsers, this component is wrapped around the list, so it needs the list's style.
        style={frame}
      />
    )
  },
)

/** Shown below a list while its next page loads. */
export const ListFooterIndicator = memoWithTexts(({ isLoading }: { isLoading: boolean }) =>
  isLoading ? <Spinner styleName="xl-gutter-top xl-gutter-bottom" /> : null,
)
