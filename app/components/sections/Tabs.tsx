import { Text, View } from '@app/kit'
import { useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { type Route, TabView } from 'react-native-tab-view'
import { TabBar } from 'tarvik.core-ui/app/tabs/TabBar'
import { useText } from '../texts'

export function Tabs() {
  const text = useText()
  const { width } = useWindowDimensions()
  const [index, setIndex] = useState(0)
  const routes: Route[] = [
    { key: 'open', title: text('Offen', 'Open') },
    { key: 'redeemed', title: text('Eingelöst', 'Redeemed') },
    { key: 'expired', title: text('Abgelaufen', 'Expired') },
  ]
  return (
    <View style={{ height: 140, marginHorizontal: -15 }}>
      <TabView
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        initialLayout={{ width }}
        renderTabBar={props => <TabBar {...props} shadow />}
        renderScene={({ route }) => <Text styleName="md-gutter">{route.title}</Text>}
      />
    </View>
  )
}
