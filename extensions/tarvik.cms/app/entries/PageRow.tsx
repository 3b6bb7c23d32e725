import { TouchableOpacity, View } from '@app/kit'
import { type ComponentProps, useState } from 'react'
import { CmsHTMLItem } from './CmsHTMLItem'

type PageRowProps = Pick<ComponentProps<typeof TouchableOpacity>, 'accessibilityLabel' | 'testID' | 'style' | 'onPress'> &
  Pick<ComponentProps<typeof CmsHTMLItem>, 'source' | 'height' | 'webviewProps'>

/** A row of a list that shows an entry's web page. If the page has failed to load, a tap tries again instead of opening the entry. */
export function PageRow({ accessibilityLabel, testID, style, onPress, ...page }: PageRowProps) {
  const [retry, setRetry] = useState<() => void>()
  const tryAgain = () => {
    setRetry(undefined)
    retry?.()
  }
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      style={style}
      onPress={retry ? tryAgain : onPress}
    >
      {/* Without `pointerEvents`, the web page would handle the tap instead of the row. */}
      <View pointerEvents="none" aria-hidden>
        <CmsHTMLItem {...page} onFailure={action => setRetry(() => action)} />
      </View>
    </TouchableOpacity>
  )
}
