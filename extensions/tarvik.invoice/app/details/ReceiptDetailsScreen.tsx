import { pageAddress } from '@app/device/links'
import { type Source, WebView } from '@app/device/web-view'
import { Button, bindStyle, EmptyStateView, Icon, Screen, Spinner, type StyleOf, View, variable } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { PdfPage } from 'brivola.web-view/app/PdfPage'
import { renderPageError } from 'brivola.web-view/app/usePage'
import { useLayoutEffect } from 'react'
import { FileDownloadButton } from 'tarvik.vrelmont/app/device/FileDownloadButton'
import { ext } from '../names'
import type { DigitalReceipt } from '../receipts'
import { t } from '../texts'
import { photoPage } from './receiptFiles'
import { type ReceiptParams, useFavourite, useReceipt } from './useReceipt'

type Look = StyleOf<'tarvik.invoice.ReceiptDetailsScreen'>

/** Shows a purchase's receipt: a document, a web page or a photo. */
export const ReceiptDetailsScreen = bindStyle(ext('ReceiptDetailsScreen'))<ScreenProps<ReceiptParams>>(props => {
  const { navigation, style } = props
  const params = getRouteParams(props)
  const { receipt, isLoading, hasFailed, tryAgain } = useReceipt(params)
  const isRefund = params.activity?.metadata?.type === 'vat_refund'

  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <HeaderButtons receipt={receipt} fetchData={params.fetchData} /> })
  }, [navigation, receipt, params.fetchData])

  return (
    <Screen testID="screen.receiptDetails">
      {isLoading ? (
        <Spinner styleName="xl-gutter-top" />
      ) : isRefund ? (
        <EmptyStateView icon="about" message={t('receiptDetailsScreen.vatRefundReceipt')} />
      ) : (
        <Content receipt={receipt} tryAgain={hasFailed ? tryAgain : undefined} style={style} />
      )}
    </Screen>
  )
})

export default ReceiptDetailsScreen

const options = { cacheEnabled: false, scalesPageToFit: true }

interface ContentProps {
  receipt?: DigitalReceipt
  /** Loads the receipt again. Only set if loading has failed. */
  tryAgain?: () => unknown
  style: Look
}

function Content({ receipt, tryAgain, style }: ContentProps) {
  const [pdf, page, photo] = [receipt?.pdf_file, receipt?.html_file, receipt?.image].map(pageAddress)
  const web = (source: Source, more = {}) => (
    <WebView
      testID="receipt.page"
      source={source}
      options={{ ...options, ...more }}
      renderError={renderPageError}
      style={style.webViewStyle}
    />
  )
  if (pdf) {
    return <PdfPage testID="receipt.pdf" url={pdf} rights={{ pdf: true }} color={style.featuredColor} style={{ flex: 1 }} />
  }
  if (page) return web({ uri: page })
  if (photo) return web({ html: photoPage(photo, style.webViewStyle.backgroundColor) }, { javaScriptEnabled: false })
  return <LoadFailure message={t('receiptDetailsScreen.receiptNotLoadedErrorMessage')} onRetry={tryAgain} />
}

function HeaderButtons({ receipt, fetchData }: Pick<ReceiptParams, 'fetchData'> & { receipt?: DigitalReceipt }) {
  const hasFavourites = useSelector(state => getVrelSettings(state, 'receipt')?.enable_favourite_receipts)
  const { isFavourite, toggle } = useFavourite(receipt, fetchData)
  const pdf = pageAddress(receipt?.pdf_file)
  const file = pdf || pageAddress(receipt?.image)
  return (
    <View styleName="horizontal v-center">
      {hasFavourites && (
        <Button
          testID="button.favourite"
          styleName="clear tight"
          accessibilityLabel={t('accessibility.favourite')}
          accessibilityState={{ selected: isFavourite, disabled: !receipt }}
          disabled={!receipt}
          onPress={toggle}
        >
          <Icon
            name={isFavourite ? 'add-to-favorites-on' : 'add-to-favorites-off'}
            style={{ color: variable('brivola.navigation.navBarIconsColor') }}
          />
        </Button>
      )}
      <FileDownloadButton
        testID="receipt.file"
        disabled={!file}
        fileUrl={file}
        type={pdf ? 'pdf' : 'png'}
        name={`receipt_${Date.now()}`}
      />
    </View>
  )
}
