import type { congratulations as english } from '../en/congratulations'

export const congratulations: typeof english = {
  congratsModal: {
    clientBountyPointsName: '{{pointNamePlural}}',
    neededPointsText: '{{bountyCrPoints}}/{{bountyNeededPoints}}',
    nextClientBountyCaption: 'Deine nächste Prämie',
    nextShopBountyCaption: 'Deine nächste Prämie bei {{shopName}}',
    redeemBountyButtonText: 'Einlösen',
    shopBountyPointsName: '{{shopName}} - {{pointNamePlural}}',
    title: 'Gratulation',
    challengesCaption: 'Challenges',
  },
  congratsSubtitle: {
    one: 'Du hast {{count}} {{pointNameSingular}} gesammelt',
    other: 'Du hast {{count}} {{pointNamePlural}} gesammelt',
  },
  congratsShopSubtitle: {
    one: 'Du hast {{count}} {{shopName}} {{pointNameSingular}} gesammelt!',
    other: 'Du hast {{count}} {{shopName}} {{pointNamePlural}} gesammelt!',
  },
  congratsPointsWithShopPointsSubtitle: {
    one: 'Und dazu {{count}} Vrelmont {{pointNameSingular}}!',
    other: 'Und dazu {{count}} Vrelmont {{pointNamePlural}}!',
  },
  congratsOnNextButtonText: 'Weiter',
  genericPointPoolAlert: { title: 'Gratulation', message: 'Du hast {{count}} {{pointNamePlural}} bei {{name}} gesammelt!' },
  stampCuponSuccessMessage: 'Gratulation! Du hast den Stempelcoupon eingelöst.',
  zeroPointsCongratsTitle: 'Achtung',
  zeroPointsCongratsText: 'Für diese Aktion gibt es leider keine {{pointNamePlural}}',
  receiptArchiveModalTitle: 'Beleg archivieren?',
  receiptArchiveModalMessage:
    'Hier kannst du den Beleg deines Einkaufs aufheben, zum Beispiel für die Garantie. Tippe einfach auf „Beleg archivieren“ und lade ein Foto des Belegs hoch.',
  scanReceiptButtonText: 'Beleg archivieren',
  dontArchiveReceiptButtonText: 'Nicht jetzt',
}
