import { Text, TouchableOpacity, View, variable } from '@app/kit'
import { useState } from 'react'
import { LayoutAnimation } from 'react-native'
import { getFontStyles } from 'tarvik.vethora/app/fonts/getFontStyles'
import { t } from '../texts'
import { cutHtml } from './cutHtml'
import { VrelHtml, type VrelHtmlProps } from './VrelHtml'

interface ToggleHtmlProps extends Omit<VrelHtmlProps, 'html'> {
  html?: string
  maxLength?: number
  showMoreLabel?: string
  showLessLabel?: string
}

const labelStyle = () => ({ ...getFontStyles(), color: variable('featuredColor'), fontSize: variable('text.fontSize') })

/** An HTML text whose end shows on demand. */
export function ToggleHtml({ html, maxLength, showMoreLabel, showLessLabel, ...props }: ToggleHtmlProps) {
  const limit = maxLength ?? 200
  const [style] = useState(labelStyle)
  const [shown, setShown] = useState(html)
  const [isCollapsed, setCollapsed] = useState(true)
  if (shown !== html) {
    setShown(html)
    setCollapsed(true)
  }
  if (!html) return null

  const isLong = html.length > limit
  function toggle() {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
    setCollapsed(!isCollapsed)
  }
  return (
    <View>
      <VrelHtml {...props} html={isLong && isCollapsed ? `${cutHtml(html, limit)}...` : html} />
      {isLong && (
        <View style={{ flexDirection: 'row', justifyContent: 'flex-end' }}>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityState={{ expanded: !isCollapsed }}
            testID="toggleHtml"
            style={{ paddingHorizontal: 20, paddingTop: 5, paddingBottom: 15 }}
            onPress={toggle}
          >
            <Text style={style}>
              {isCollapsed ? showMoreLabel || t('htmlToggle.showMoreText') : showLessLabel || t('htmlToggle.showLessText')}
            </Text>
          </TouchableOpacity>
        </View>
      )}
    </View>
  )
}
