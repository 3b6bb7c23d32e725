import { type StyleOf, Text, View } from '@app/kit'
import { badgeSize } from './markers'

type Look = StyleOf<'tarvik.locations.ClusterMapView' | 'tarvik.locations.ServersideClusteredMapView'>

/** A badge with the number of places in a cluster. */
export function CountBadge({ count, text, style }: { count: number; text: string; style: Look }) {
  const { side, corner, text: fontSize } = badgeSize(count)
  const box = { width: side, height: side, borderRadius: corner, alignItems: 'center', justifyContent: 'center', borderWidth: 1 }
  return (
    <View style={{ ...box, borderColor: style.featuredColor, backgroundColor: style.backgroundColor }}>
      <Text
        allowFontScaling={false}
        style={{ color: style.featuredColor, fontWeight: '400', fontSize, lineHeight: fontSize + 4 }}
      >
        {text}
      </Text>
    </View>
  )
}
