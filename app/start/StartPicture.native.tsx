import { SplashPicture } from '@app/device/splash'
import { readableOn } from '@app/kit'
import client from '@client/client.json'
import picture from '@client/pictures/splash.png'

const { page } = client.colours
const statusBar = readableOn(page, 'black', 'white') === 'black' ? 'dark-content' : 'light-content'

/** The same picture as the system's splash screen: see `app.config.js`. */
export const StartPicture = () => <SplashPicture picture={picture} width={140} colour={page} statusBar={statusBar} />
