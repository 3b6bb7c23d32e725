import { lazyScreen, type ScreenComponent } from '@app/framework'
import type { ComponentType } from 'react'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'
import { t } from './texts'

const forCustomers = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  title?: ScreenComponent['title'],
) => loginRequired(lazyScreen(load, { title }))

const titleOfReceipt: ScreenComponent['title'] = ({ action, isReceiptArchive }) => {
  if (action === 'coupon') return ''
  return t(isReceiptArchive ? 'receiptArchiveListScreen.uploadButtonText' : 'screenTitle')
}

const taking = () => import('./takingScreens')
const receipts = () => import('./receiptScreens')

export const screens = {
  InvoiceStartScreen: forCustomers(async () => ({ default: (await taking()).ReceiptStartScreen }), titleOfReceipt),
  RksvScanScreen: forCustomers(async () => ({ default: (await taking()).ReceiptScanScreen }), titleOfReceipt),
  ScanInvoiceScreen: forCustomers(async () => ({ default: (await taking()).ReceiptPhotoScreen }), titleOfReceipt),
  InvoiceSubmitScreen: forCustomers(async () => ({ default: (await taking()).ReceiptSubmitScreen }), titleOfReceipt),
  ReceiptArchiveListScreen: forCustomers(async () => ({ default: (await receipts()).ReceiptArchiveListScreen })),
  ReceiptDetailsScreen: lazyScreen(async () => ({ default: (await receipts()).ReceiptDetailsScreen })),
}
