import { lazyScreen, type ScreenComponent } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const forCustomers = (load: () => Promise<{ default: ScreenComponent }>) => loginRequired(lazyScreen(load))

export const screens = {
  InvoiceStartScreen: forCustomers(() => import('./start/InvoiceStartScreen')),
  RksvScanScreen: forCustomers(() => import('./scan/RksvScanScreen')),
  ScanInvoiceScreen: forCustomers(() => import('./photo/ScanInvoiceScreen')),
  InvoiceSubmitScreen: forCustomers(() => import('./submit/InvoiceSubmitScreen')),
  ReceiptArchiveListScreen: forCustomers(() => import('./archive/ReceiptArchiveListScreen')),
  ReceiptDetailsScreen: lazyScreen(() => import('./details/ReceiptDetailsScreen')),
}
