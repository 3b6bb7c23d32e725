import { lazyScreen, type ScreenComponent } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const forCustomers = (load: () => Promise<{ default: ScreenComponent }>) => loginRequired(lazyScreen(load))

const taking = () => import('./takingScreens')

export const screens = {
  InvoiceStartScreen: forCustomers(async () => ({ default: (await taking()).InvoiceStartScreen })),
  RksvScanScreen: forCustomers(async () => ({ default: (await taking()).RksvScanScreen })),
  ScanInvoiceScreen: forCustomers(async () => ({ default: (await taking()).ScanInvoiceScreen })),
  InvoiceSubmitScreen: forCustomers(() => import('./submit/InvoiceSubmitScreen')),
  ReceiptArchiveListScreen: forCustomers(() => import('./archive/ReceiptArchiveListScreen')),
  ReceiptDetailsScreen: lazyScreen(() => import('./details/ReceiptDetailsScreen')),
}
