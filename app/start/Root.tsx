import { AlertHost, showLostAlert } from '@app/device/alert'
import { ModalQueueProvider } from '@app/device/modal'
import { handleTouch } from '@app/device/modal/systemSheet'
import { AppBuilder } from '@app/framework'
import { NavigationBar } from '@app/kit'
import { View } from 'react-native'
import { extensionRegistry } from '../../extensions'
import { withComponentPage } from '../components/withComponentPage'
import { StartPicture } from './StartPicture'

/**
 * Exported for developers who save a file while the app is open. If this module only exported components, it would run again without
 * a reload, and the page would stay empty.
 */
export const extensions = withComponentPage(extensionRegistry)

const App = new AppBuilder()
  .setExtensions(extensions)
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
