/*
 * Offers buttons that copy a code, download a file that is expected to exist and one that is not,
 * and switch the stored connection status. The copy and download functions are called directly,
 * while the connection goes through the store: Connection reads the status there and dispatches a
 * changed one. A last button opens the offline screen in a modal.
 */
import { Row, Text, View, variable } from '@app/kit'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { copyToClipboard } from 'tarvik.vrelmont/app/device/copyToClipboard'
import { downloadFileFromUrl } from 'tarvik.vrelmont/app/device/downloadFileFromUrl'
import { FileDownloadButton } from 'tarvik.vrelmont/app/device/FileDownloadButton'
import { OfflineModeScreen } from 'tarvik.vrelmont/app/offline/OfflineModeScreen'
import { OfflineNotice } from 'tarvik.vrelmont/app/offline/OfflineNotice'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import { getNetInfoStatus } from 'tarvik.vrelmont/app/state/selectors'
import { useText } from '../texts'
import { FullScreen } from './FullScreen'
import { picture } from './picture'

/**
 * Only the layout of the bar; the background colour is added where the bar is rendered, so
 * variable() is called during rendering and not at import.
 */
const headerBar = { height: 64, justifyContent: 'flex-end', paddingRight: 15 }

function Connection() {
  const text = useText()
  const dispatch = useDispatch()
  const status = useSelector(getNetInfoStatus)
  // useState keeps the status of the first render and ignores later ones, so this remains the
  // starting point for every toggle.
  const [initialStatus] = useState(status)
  const isOnline = status?.isInternetAvailable
  function toggle() {
    // Copies the first status and replaces only the one flag: true leads to false, and the next
    // press back to true. If the store had no status at the first render, a press does nothing.
    if (initialStatus) dispatch(setNetInfoStatus({ ...initialStatus, isInternetAvailable: !isOnline }))
  }
  // The button names the state it switches to. An undefined status counts as offline here.
  return (
    <>
      <VrelButton testID="components.offline" styleName="general md-vrel-button secondary" onPress={toggle}>
        <Text>{isOnline ? text('Ohne Internet', 'Without internet') : text('Mit Internet', 'With internet')}</Text>
      </VrelButton>
      <OfflineNotice />
    </>
  )
}

/** Demonstrates copying, downloading and going offline, with the messages that customers see. */
export function Services() {
  const text = useText()
  // The download functions take an address, so it is taken out of the source object that picture
  // returns.
  const receipt = picture('receipt.pdf').uri
  const missing = picture('no-such-receipt.pdf').uri
  // The offline screen ignores the close function it is offered, because the title gives the modal
  // a header that can close it.
  return (
    <View style={{ gap: 12 }}>
      <VrelButton testID="components.copy" onPress={() => copyToClipboard('MILA-2026')}>
        <Text>{text('Einladungscode kopieren', 'Copy the invite code')}</Text>
      </VrelButton>
      <VrelButton testID="components.download" onPress={() => downloadFileFromUrl(receipt, { name: 'receipt', type: 'pdf' })}>
        <Text>{text('Rechnung laden', 'Download the receipt')}</Text>
      </VrelButton>
      <VrelButton testID="components.downloadMissing" onPress={() => downloadFileFromUrl(missing, { type: 'pdf' })}>
        <Text>{text('Fehlende Rechnung laden', 'Download a missing receipt')}</Text>
      </VrelButton>
      <Row style={{ ...headerBar, backgroundColor: variable('brivola.navigation.navBarBackground') }}>
        <FileDownloadButton fileUrl={receipt} name="receipt" type="pdf" />
      </Row>
      <Connection />
      <FullScreen
        testID="components.offlineScreen"
        label={text('Seite ohne Internet', 'A screen without internet')}
        title="Dorva"
      >
        {() => <OfflineModeScreen />}
      </FullScreen>
    </View>
  )
}
