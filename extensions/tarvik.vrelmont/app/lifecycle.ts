import { afterInteractions } from '@app/device/after-interactions'
import { setDeviceTexts } from '@app/device/locale/deviceTexts'
import { network } from '@app/device/network'
import { priorities, setPriority } from '@app/framework'
import { setButtonNames, setImageTransformer, setTextDefaults } from '@app/kit'
import { path, registerResource, reloadOnChange } from '@app/resources'
import { API_ENDPOINT, BASE_URL, getClientId } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { getStore } from 'brivola.redux/app/store'
import { resizeImageSource, setResizeImageSourceFormatString } from 'tarvik.core-ui/app/pictures/resizeImageSource'
import { modalQueueEnable } from './dialogs/globalModals'
import { BANNER_SCHEMA } from './names'
import { initializeNavigationBadges } from './navigation/badges'
import { fetchNetInfoStatus, offerRestartWhenOnline } from './offline/connection'
import { t } from './texts'

const MAX_FONT_SCALE = 2

let stopListening: (() => void) | undefined

const applicationSettings = () => getVrelSettings(getStore().getState(), 'application') ?? {}

/** Runs before the start functions of most extensions, which may need to know whether the app is online. */
export const appWillMount = setPriority(() => {
  network.setServer(BASE_URL)
  return fetchNetInfoStatus()
}, priorities.INIT)

function applyFontScaling() {
  const { disable_font_scaling: isOff, max_font_size_multiplier: max = MAX_FONT_SCALE } = applicationSettings()
  setTextDefaults({
    ...(isOff && { allowFontScaling: false }),
    ...(Number.isFinite(max) && { maxFontSizeMultiplier: max }),
  })
}

export function appDidMount() {
  applyFontScaling()
  registerResource({
    schema: BANNER_SCHEMA,
    request: { endpoint: `${API_ENDPOINT}${path`/clients/${getClientId()}/app-banner/`}{key}/{?query*}` },
  })
  reloadOnChange('language', BANNER_SCHEMA)
}

export function appDidFinishLaunching() {
  // Applied again, because on the first app start the client's settings arrive only after `appDidMount`.
  applyFontScaling()
  afterInteractions(initializeNavigationBadges)
  stopListening = offerRestartWhenOnline()
  // Lets dialogs open. Earlier, they would have covered the splash screen.
  getStore().dispatch(modalQueueEnable())
  setButtonNames({
    refresh: () => t('accessibility.refreshButtonLabel'),
    play: () => t('accessibility.playButtonLabel'),
    clearText: () => t('accessibility.clearButtonLabel'),
    loading: () => t('accessibility.loadingLabel'),
    share: () => t('accessibility.shareButtonLabel'),
    close: () => t('accessibility.headerCloseButtonLabel'),
    closeKeyboard: () => t('closeKeyboardText'),
    viewOn: host => t('viewOnText', { host }),
    videoFailed: () => t('videoFailedMessage'),
  })
  setDeviceTexts({
    openInNewTab: () => t('device.openInNewTab'),
    cancel: () => t('fileDownload.androidCancelButton'),
    copied: () => t('device.copied'),
    browserPermissions: () => t('device.browserPermissions'),
    downloading: () => t('device.downloading'),
    storageNeeded: () => t('device.storageNeeded'),
  })
  const format = applicationSettings().resize_image_source_format_string
  if (!format) return
  if (!/^https?:\/\/.*\{\{url\}\}/.test(format))
    return warnDevelopers('application.resize_image_source_format_string is no web address with a place for {{url}}.')
  setResizeImageSourceFormatString(format)
  setImageTransformer(resizeImageSource)
}

export const appWillUnmount = () => stopListening?.()
