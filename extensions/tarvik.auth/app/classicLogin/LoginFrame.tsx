import { Screen, Spinner, View } from '@app/kit'
import { type ReactNode, useEffect } from 'react'
import { Keyboard } from 'react-native'

interface LoginFrameProps {
  testID: string
  isBusy: boolean
  children: ReactNode
}

const filling = { flex: 1 }
const hidden = { display: 'none' }

/** Shows a spinner while somebody is being signed in. What is typed and ticked below is still there should that fail. */
export function LoginFrame({ testID, isBusy, children }: LoginFrameProps) {
  useEffect(() => {
    if (isBusy) Keyboard.dismiss()
  }, [isBusy])
  return (
    <Screen testID={testID}>
      {isBusy && <Spinner styleName="xl-gutter-top" />}
      <View style={isBusy ? hidden : filling}>{children}</View>
    </Screen>
  )
}
