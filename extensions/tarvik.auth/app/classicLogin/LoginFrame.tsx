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

/** Shows a spinner during a login. The form stays mounted, so nothing typed is lost if the login fails. */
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
