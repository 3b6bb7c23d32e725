import { createPendingScreen } from 'tarvik.loyalty/app/createPendingScreen'
import { ext } from './names'

/** Screens that are still being built. */
const pending = ['InvoiceStartScreen', 'ScanInvoiceScreen', 'RksvScanScreen', 'ReceiptDetailsScreen']

export const screens = Object.fromEntries(pending.map(name => [name, createPendingScreen(ext(name))]))
