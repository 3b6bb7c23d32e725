import { easeLayout } from '@app/device/reduced-motion'
import { getFontStyles, Text, TouchableOpacity, View, variable } from '@app/kit'
import { useState } from 'react'
import { t } from '../texts'
import { VrelHtml, type VrelHtmlProps } from './VrelHtml'

interface ToggleHtmlProps extends Omit<VrelHtmlProps, 'html'> {
  html?: string
  maxLength?: number
  showMoreLabel?: string
  showLessLabel?: string
}

const labelStyle = () => ({ ...getFontStyles(), color: variable('featuredColor'), fontSize: variable('text.fontSize') })

/** Shows the beginning of an HTML text, with a button for the rest. */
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
    easeLayout()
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

/** Matches parts that must not be cut: tags, character references and surrogate pairs. */
const whole = /<[a-z/!](?:"[^"]*"|'[^']*'|[^'"<>])*>|&(?:#\d+|#x[\da-f]+|[a-z][a-z\d]*);|[\ud800-\udbff][\udc00-\udfff]/gi

/** Returns the beginning of an HTML text, with at most `limit` characters. */
export function cutHtml(html: string, limit: number): string {
  for (const { 0: part, index } of html.matchAll(whole)) {
    if (index >= limit) break
    if (index + part.length > limit) return html.slice(0, index)
  }
  return html.slice(0, limit)
}
