/*
 * Lays out every name that iconNames() returns as a wrapping grid of the icon above its name,
 * which also serves as the key and therefore has to be unique.
 */
import { Caption, Icon, iconNames, View } from '@app/kit'

export function Icons() {
  return (
    <View styleName="horizontal wrap" style={{ gap: 12 }}>
      {iconNames().map(name => (
        <View key={name} style={{ width: 75, alignItems: 'center', gap: 4 }}>
          <Icon name={name} />
          <Caption numberOfLines={1}>{name}</Caption>
        </View>
      ))}
    </View>
  )
}
