import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { de } from './de'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof de> = {
  errorMessages: {
    alreadyRedeemedText:
      'Dieser Beleg wurde bereits gescannt. Wenn Sie das waren, sind die {{pointNamePlural}} schon auf Ihrem Konto.',
    rksvAddedToQueueTitle: 'Danke für Ihre Einsendung',
    rksvAddedToQueueText:
      'Der Beleg wurde erfolgreich erfasst und wird nun auf seine Gültigkeit überprüft. Sie werden über das Ergebnis benachrichtigt.',
    rksvAlreadyInQueueText:
      'Der Beleg wurde bereits erfasst und wird auf seine Gültigkeit überprüft. Sie werden über das Ergebnis benachrichtigt.',
    rksvRequireImageValidationText: 'Um {{pointNamePlural}} zu erhalten, senden Sie uns bitte noch ein Foto des Belegs',
    rksvSecurityCheckFailedText: 'Sicherheitseinrichtung kurzfristig ausgefallen. Ihr Beleg wird umgehend von uns überprüft.',
  },
  receiptUploadSuccessDialogTitle: 'Danke für Ihre Einsendung',
  receiptUploadSuccessDialogText:
    'Der Beleg wurde erfolgreich hochgeladen und wird sobald wie möglich auf seine Gültigkeit überprüft. Danke für Ihre Geduld!',
  maybeUploadedText:
    'Vielleicht ist der Beleg trotzdem angekommen. Sehen Sie bei Ihren Belegen nach, bevor Sie ihn noch einmal senden.',
  maybeArchivedText: 'Vielleicht ist der Beleg trotzdem angekommen. Sehen Sie im Archiv nach, bevor Sie ihn noch einmal senden.',
  unconfirmedReceiptText:
    'Für Ihren letzten Beleg fehlt die Bestätigung. Sehen Sie nach, ob er angekommen ist, und senden Sie ihn sonst noch einmal.',
  askForReceiptUploadAlertText:
    'Der QR Code konnte leider nicht gelesen werden! Um trotzdem {{pointNamePlural}} für einen gültigen Beleg zu bekommen, machen Sie bitte ein Foto von der Rechnung',
  scanInvoiceScreen: {
    onboardingSlide2Text: 'Stellen Sie sicher, dass alle wichtigen Elemente gut lesbar sind',
    onboardingSlide3Text: 'Stellen Sie sicher, dass der Text gut lesbar ist',
  },
  invoiceProductCountText: 'Wie viele Produkte haben Sie gekauft?',
  receiptLimitReachedWithTimeWaitDialogText: {
    zero: 'Sie haben das Limit an Uploads erreicht. Nächster Upload möglich in {{waitTime}} Stunden.',
    one: 'Sie haben das Limit an Uploads erreicht. Nächster Upload möglich in {{count}} Tag und {{waitTime}} Stunden.',
    other: 'Sie haben das Limit an Uploads erreicht. Nächster Upload möglich in {{count}} Tagen und {{waitTime}} Stunden.',
  },
  receiptDetailsScreen: {
    vatRefundReceipt:
      'Der Beleg für diesen Einkauf kann nicht angezeigt werden. Die von Ihnen ausgewählte Zahlungsart wird beim digitalen Kassenbon nicht unterstützt oder Sie haben eine Mehrwertsteuer-Rückerstattung erhalten.',
    receiptNotLoadedErrorMessage:
      'Opss. Der Beleg kann aktuell leider nicht angezeigt werden. Bitte versuchen Sie es später nochmal.',
  },
  rksvScanText:
    'Die Rechnung besitzt einen QR Code? Dann scannen Sie einfach den QR Code und erhalten Sie sofort {{pointNamePlural}}.',
  invoiceScanText:
    'Dann machen Sie einfach ein Foto von dem Beleg. Bei einem gültigen Beleg werden wir nach einer kurzen Überprüfung die {{pointNamePlural}} aufbuchen',
  selectInvoiceText:
    'Sie haben bereits den Beleg als Foto am Handy hinterlegt? Dann laden Sie direkt das Foto aus der Mediathek hoch.',
}
