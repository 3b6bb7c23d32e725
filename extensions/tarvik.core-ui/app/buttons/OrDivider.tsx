import { Divider, Text, View } from '@app/kit'
import type { ReactNode } from 'react'

const side = { flex: 35 }

/** A line with the word "or", between two alternatives. */
export const OrDivider = ({ children }: { children: ReactNode }) => (
  <View styleName="horizontal v-center">
    <View style={side}>
      <Divider styleName="line" />
    </View>
    <Text styleName="h-center" style={{ flex: 30 }}>
      {children}
    </Text>
    <View style={side}>
      <Divider styleName="line" />
    </View>
  </View>
)
