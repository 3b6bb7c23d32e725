import { AlertHost, showLostAlert } from '@app/device/alert'
import { ModalQueueProvider } from '@app/device/modal'
import { handleTouch } from '@app/device/modal/systemSheet'
import { AppBuilder } from '@app/framework'
import { NavigationBar } from '@app/kit'
import { View } from 'react-native'
import { extensionRegistry } from '../../extensions'
import { withComponentPage } from '../components/withComponentPage'
import { StartPicture } from './StartPicture'

const App = new AppBuilder()
  .setExtensions(withComponentPage(extensionRegistry))
  .setRenderNavigationBar(props => <NavigationBar {...props} />)
  .build()

function onTouchStart() {
  handleTouch()
  showLostAlert()
}

/** The app, and the alerts on top of it. */
export const Root = (props: { appId?: string | number }) => (
  <>
    <View role="main" style={{ flex: 1 }} onTouchStart={onTouchStart}>
      <ModalQueueProvider>
        <App {...props} />
      </ModalQueueProvider>
      <StartPicture />
    </View>
    <AlertHost />
  </>
)
