import { type AppStore, priorities, setPriority } from '@app/framework'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Provider } from 'react-redux'
import { getStore } from './store'

export function StoreProvider({ store, children }: { store: AppStore; children: ReactNode }) {
  return (
    <Provider store={store}>
      <View style={styles.content}>{children}</View>
    </Provider>
  )
}

export const renderProvider = setPriority(
  (children: ReactNode) => <StoreProvider store={getStore()}>{children}</StoreProvider>,
  priorities.STORE,
)

const styles = StyleSheet.create({ content: { flex: 1 } })
