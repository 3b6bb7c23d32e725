import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { de } from './de'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof de> = {
  errorMessages: {
    rksvRequireImageValidationText: 'Um {{pointNamePlural}} zu erhalten, senden Sie uns bitte noch ein Foto des Belegs',
    rksvSecurityCheckFailedText: 'Sicherheitseinrichtung kurzfristig ausgefallen. Ihr Beleg wird umgehend von uns überprüft.',
  },
  maybeUploadedText:
    'Vielleicht ist der Beleg trotzdem angekommen. Sehen Sie bei Ihren Belegen nach, bevor Sie ihn noch einmal senden.',
  maybeArchivedText: 'Vielleicht ist der Beleg trotzdem angekommen. Sehen Sie im Archiv nach, bevor Sie ihn noch einmal senden.',
  askForReceiptUploadAlertText:
    'Der QR Code konnte leider nicht gelesen werden! Um trotzdem {{pointNamePlural}} für einen gültigen Beleg zu bekommen, machen Sie bitte ein Foto von der Rechnung',
  invoiceProductCountText: 'Wie viele Produkte haben Sie gekauft?',
  receiptLimitReachedWithTimeWaitDialogText: {
    zero: 'Sie haben das Limit an Uploads erreicht. Nächster Upload möglich in {{waitTime}} Stunden.',
    one: 'Sie haben das Limit an Uploads erreicht. Nächster Upload möglich in {{count}} Tag und {{waitTime}} Stunden.',
    other: 'Sie haben das Limit an Uploads erreicht. Nächster Upload möglich in {{count}} Tagen und {{waitTime}} Stunden.',
  },
  rksvScanText:
    'Die Rechnung besitzt einen QR Code? Dann scannen Sie einfach den QR Code und erhalten Sie sofort {{pointNamePlural}}.',
  invoiceScanText:
    'Dann machen Sie einfach ein Foto von dem Beleg. Bei einem gültigen Beleg werden wir nach einer kurzen Überprüfung die {{pointNamePlural}} aufbuchen',
  selectInvoiceText:
    'Sie haben bereits den Beleg als Foto am Handy hinterlegt? Dann laden Sie direkt das Foto aus der Mediathek hoch.',
}
