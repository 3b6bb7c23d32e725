import { lazyPart } from '@app/framework'
import { registerDataSource, registerUiComponent } from 'tarvik.loyalty/app/configuredScreens/registries'
import { fetchDigitalReceipts, getDigitalReceipts } from './app/state'

export { screens } from './app/screens'
export { appDidMount, fetchArchivedReceipts, getArchivedReceipts, reducer } from './app/state'
export { appDidFinishLaunching } from './app/submit/lostReceipt'
export { brivola } from './app/texts'

registerDataSource('DIGITAL_RECEIPTS', {
  get: getDigitalReceipts,
  fetch: query => fetchDigitalReceipts({ ...query }),
  usualComponent: 'DigitalReceiptListItem',
})
registerUiComponent(
  'DigitalReceiptListItem',
  lazyPart(async () => (await import('./app/details/DigitalReceiptListItem')).DigitalReceiptListItem),
)
