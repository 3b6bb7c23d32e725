import { PdfView } from '@app/device/pdf'
import {
  bindStyle,
  Divider,
  EmptyStateView,
  KeyboardAwareScrollView,
  Screen,
  SectionHeader,
  type StyleOf,
  Text,
  TextInput,
  TouchableOpacity,
  View,
} from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import { BottomButton } from '../BottomButton'
import { ext } from '../names'
import type { PhotoParams } from '../photo/ReceiptPhotoScreen'
import type { ReceiptFile } from '../receipts'
import { t } from '../texts'
import { ExifOrientationCorrectedImage } from './ExifOrientationCorrectedImage'
import { steppedCount, typedCount } from './productCount'
import { useSubmission } from './useSubmission'

type SubmitParams = PhotoParams & { data: ReceiptFile }

/** Shows a receipt before it is sent, with fields for a comment and the number of products. */
export const ReceiptSubmitScreen = bindStyle(ext('InvoiceSubmitScreen'))<ScreenProps<SubmitParams>>(props => {
  const params = getRouteParams(props)
  const settings = useSelector(state => getVrelSettings(state, 'receipt')) ?? {}
  // The requests for scanned and archived receipts can't contain a comment or a count, so the fields are hidden.
  const mayTellMore = !params.rawRksvBon && !params.isReceiptArchive
  const [asksForCount] = useState(mayTellMore && settings.ask_for_product_count === true)
  const { typed, type, forget } = useTyped<{ productCount: string; userMessage: string }>('receipt')
  const { productCount = '1', userMessage = '' } = typed
  const { isBusy, submit } = useSubmission({
    ...params,
    userMessage,
    productCount: asksForCount ? productCount : undefined,
    onSent: () => forget(typed),
  })
  return (
    <Screen testID="screen.invoiceSubmit">
      <KeyboardAwareScrollView style={{ flex: 1 }} contentContainerStyle={{ flexGrow: 1 }}>
        <Divider styleName="line" />
        <Preview file={params.data} />
        {asksForCount && (
          <ProductCounter count={productCount} onChange={count => type({ productCount: count })} style={props.style} />
        )}
        {mayTellMore && settings.allow_resubmission && (
          <Comment text={userMessage} onChange={text => type({ userMessage: text })} />
        )}
      </KeyboardAwareScrollView>
      <BottomButton testID="receipt.submit" iconName="submit-receipt-photo" defaultIcon="share" loading={isBusy} onPress={submit}>
        {t('invoiceSubmitButtonText')}
      </BottomButton>
    </Screen>
  )
})

export default ReceiptSubmitScreen

const preview = { flex: 1, minHeight: 240, width: '100%' } as const

function Preview({ file }: { file?: ReceiptFile }) {
  const [isDrawable, setDrawable] = useState(true)
  // A link can open this screen without a receipt.
  if (!file) return <View style={preview} />
  // The server can read photos in formats that not every browser can show. Phones can't show PDFs with a password.
  if (!isDrawable) return <EmptyStateView icon="page" message={file.fileName} style={preview} />
  const showName = () => setDrawable(false)
  if (file.type === 'application/pdf')
    return <PdfView testID="receipt.pdf" uri={file.uri} onLink={() => undefined} onError={showName} style={preview} />
  return (
    <View testID="receipt.photo" style={preview}>
      <ExifOrientationCorrectedImage
        onError={showName}
        source={{ uri: file.uri }}
        exifOrientation={Number(file.exif?.Orientation) || undefined}
        style={{ flex: 1, width: '100%', resizeMode: 'contain' }}
      />
    </View>
  )
}

interface CounterProps {
  count: string
  onChange: (count: string) => void
  style: StyleOf<'tarvik.invoice.InvoiceSubmitScreen'>
}

function ProductCounter({ count, onChange, style }: CounterProps) {
  // The field is emptied when the customer taps it. If they type nothing, the old count stays.
  const [typed, setTyped] = useState<string>()
  const label = t('invoiceProductCountText')
  function type(text: string) {
    const changed = typedCount(text, count)
    setTyped(changed)
    onChange(changed)
  }
  const stepButton = (sign: string, step: number) => (
    <TouchableOpacity
      testID={`receipt.count.${step}`}
      accessibilityRole="button"
      accessibilityLabel={t(step > 0 ? 'accessibility.more' : 'accessibility.fewer')}
      style={style.counterButton}
      onPress={() => onChange(steppedCount(count, step))}
    >
      <Text style={{ fontSize: 18, lineHeight: 22 }}>{sign}</Text>
    </TouchableOpacity>
  )
  return (
    <View styleName="md-gutter">
      <Text styleName="h-center sm-gutter-bottom">{label}</Text>
      <View styleName="horizontal v-center h-center">
        {stepButton('−', -1)}
        <TextInput
          kind="count"
          testID="receipt.count"
          accessibilityLabel={label}
          value={typed ?? count}
          placeholder={count}
          onFocus={() => setTyped('')}
          onBlur={() => setTyped(undefined)}
          onChangeText={type}
          style={{ width: 80, textAlign: 'center' }}
        />
        {stepButton('＋', 1)}
      </View>
    </View>
  )
}

const Comment = ({ text, onChange }: { text: string; onChange: (text: string) => void }) => (
  <>
    <SectionHeader>{t('invoiceSubmitScreen.invoiceUserMessageHeaderText')}</SectionHeader>
    <TextInput
      kind="longText"
      testID="receipt.comment"
      accessibilityLabel={t('invoiceSubmitScreen.invoiceUserMessageHeaderText')}
      placeholder={t('invoiceSubmitScreen.invoiceUserMessagePlaceholderText')}
      numberOfLines={3}
      value={text}
      onChangeText={onChange}
      style={{ height: 84 }}
    />
  </>
)
