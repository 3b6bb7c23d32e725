import { lazyScreen, type ScreenComponent } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const forCustomers = (load: () => Promise<{ default: ScreenComponent }>) => loginRequired(lazyScreen(load))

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
