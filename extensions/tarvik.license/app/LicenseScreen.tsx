import { deviceInfo } from '@app/device/device-info'
import { WebView } from '@app/device/web-view'
import { bindStyle, Screen, Title } from '@app/kit'
import { useMemo, useState } from 'react'
import { licencePage } from './licencePage'
import { ext } from './names'

/** Lists the packages that the app is built with, and their licences. */
export default bindStyle(ext('LicenseScreen'))(({ style }) => {
  const [hasFailed, setFailed] = useState(false)
  const html = useMemo(() => licencePage({ name: deviceInfo.appName, version: deviceInfo.appVersion }, style ?? {}), [style])
  return (
    <Screen testID="licenses.screen">
      {hasFailed ? (
        <Title testID="licenses-title">No libraries could be found, please contact us.</Title>
      ) : (
        <WebView testID="licenses.page" source={{ html }} onError={() => setFailed(true)} />
      )}
    </Screen>
  )
})
