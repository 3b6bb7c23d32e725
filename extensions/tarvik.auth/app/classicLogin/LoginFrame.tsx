import { Screen, Spinner, View } from '@app/kit'
import type { ReactNode } from 'react'

interface LoginFrameProps {
  testID: string
  isBusy: boolean
  children: ReactNode
}

const filling = { flex: 1 }
const hidden = { display: 'none' }

/** Shows a spinner while the client's settings are loading. The form stays mounted, so nothing typed is lost. */
export function LoginFrame({ testID, isBusy, children }: LoginFrameProps) {
  return (
    <Screen testID={testID}>
      {isBusy && <Spinner styleName="xl-gutter-top" />}
      <View style={isBusy ? hidden : filling}>{children}</View>
    </Screen>
  )
}
