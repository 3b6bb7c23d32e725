import { lazyScreen } from '@app/framework'
import type { ComponentType } from 'react'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const forCustomers = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  loginRequired(lazyScreen(load))

const taking = () => import('./takingScreens')
const receipts = () => import('./receiptScreens')

export const screens = {
  InvoiceStartScreen: forCustomers(async () => ({ default: (await taking()).ReceiptStartScreen })),
  RksvScanScreen: forCustomers(async () => ({ default: (await taking()).ReceiptScanScreen })),
  ScanInvoiceScreen: forCustomers(async () => ({ default: (await taking()).ReceiptPhotoScreen })),
  InvoiceSubmitScreen: forCustomers(async () => ({ default: (await taking()).ReceiptSubmitScreen })),
  ReceiptArchiveListScreen: forCustomers(async () => ({ default: (await receipts()).ReceiptArchiveListScreen })),
  ReceiptDetailsScreen: lazyScreen(async () => ({ default: (await receipts()).ReceiptDetailsScreen })),
}
