import { lazyPart } from '@app/framework'
import { registerDataSource, registerUiComponent } from 'tarvik.loyalty/app/configuredScreens/registries'
import { fetchDigitalReceipts, getDigitalReceipts } from './state'

registerDataSource('DIGITAL_RECEIPTS', {
  get: getDigitalReceipts,
  fetch: query => fetchDigitalReceipts({ ...query }),
})
registerUiComponent(
  'DigitalReceiptListItem',
  lazyPart<any>(async () => (await import('./details/DigitalReceiptListItem')).DigitalReceiptListItem),
)
