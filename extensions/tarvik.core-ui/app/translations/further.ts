import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** Texts that are missing here appear in the app's default language. */
export const further: Record<string, SomeTexts<typeof en>> = {
  cs: {
    bottomSheet: {
      sort: {
        headerTitle: 'Řazení',
        confirmButtonText: 'Potvrdit',
      },
      accessibility: {
        resetSortingButtonLabel: 'Obnovit',
        closeButtonLabel: 'Zavřít',
        bottomSheetHandleLabel: 'Úchyt panelu',
        bottomSheetHandleHint: 'Tažením nahoru nebo dolů panel zvětšíte nebo zmenšíte',
      },
    },
  },
  es: {
    bottomSheet: {
      sort: {
        headerTitle: 'Ordenar',
        confirmButtonText: 'Confirmar',
      },
      accessibility: {
        resetSortingButtonLabel: 'Restablecer',
        closeButtonLabel: 'Cerrar',
        bottomSheetHandleLabel: 'Tirador del panel',
        bottomSheetHandleHint: 'Arrastra hacia arriba o hacia abajo para ampliar o reducir el panel',
      },
    },
  },
  fr: {
    bottomSheet: {
      sort: {
        headerTitle: 'Tri',
        confirmButtonText: 'Confirmer',
      },
      accessibility: {
        resetSortingButtonLabel: 'Réinitialiser',
        closeButtonLabel: 'Fermer',
        bottomSheetHandleLabel: 'Poignée du panneau',
        bottomSheetHandleHint: 'Faites glisser vers le haut ou vers le bas pour agrandir ou réduire le panneau',
      },
    },
  },
  hr: {
    bottomSheet: {
      sort: {
        headerTitle: 'Sortiranje',
        confirmButtonText: 'Potvrdi',
      },
      accessibility: {
        resetSortingButtonLabel: 'Poništi',
        closeButtonLabel: 'Zatvori',
        bottomSheetHandleLabel: 'Ručica ploče',
        bottomSheetHandleHint: 'Povucite gore ili dolje kako biste povećali ili smanjili ploču',
      },
    },
  },
  hu: {
    bottomSheet: {
      sort: {
        headerTitle: 'Rendezés',
        confirmButtonText: 'Megerősítés',
      },
      accessibility: {
        resetSortingButtonLabel: 'Visszaállítás',
        closeButtonLabel: 'Bezárás',
        bottomSheetHandleLabel: 'A panel fogantyúja',
        bottomSheetHandleHint: 'Húzza felfelé vagy lefelé a panel nagyításához vagy kicsinyítéséhez',
      },
    },
  },
  it: {
    bottomSheet: {
      sort: {
        headerTitle: 'Ordinamento',
        confirmButtonText: 'Conferma',
      },
      accessibility: {
        resetSortingButtonLabel: 'Reimposta',
        closeButtonLabel: 'Chiudi',
        bottomSheetHandleLabel: 'Maniglia del pannello',
        bottomSheetHandleHint: 'Trascina verso l’alto o verso il basso per ingrandire o ridurre il pannello',
      },
    },
  },
  nl: {
    bottomSheet: {
      sort: {
        headerTitle: 'Sorteren',
        confirmButtonText: 'Bevestigen',
      },
      accessibility: {
        resetSortingButtonLabel: 'Herstellen',
        closeButtonLabel: 'Sluiten',
        bottomSheetHandleLabel: 'Greep van het paneel',
        bottomSheetHandleHint: 'Sleep omhoog of omlaag om het paneel te vergroten of te verkleinen',
      },
    },
  },
  pl: {
    bottomSheet: {
      sort: {
        headerTitle: 'Sortowanie',
        confirmButtonText: 'Potwierdź',
      },
      accessibility: {
        resetSortingButtonLabel: 'Resetuj',
        closeButtonLabel: 'Zamknij',
        bottomSheetHandleLabel: 'Uchwyt panelu',
        bottomSheetHandleHint: 'Przeciągnij w górę lub w dół, aby powiększyć lub zmniejszyć panel',
      },
    },
  },
  pt: {
    bottomSheet: {
      sort: {
        headerTitle: 'Ordenação',
        confirmButtonText: 'Confirmar',
      },
      accessibility: {
        resetSortingButtonLabel: 'Repor',
        closeButtonLabel: 'Fechar',
        bottomSheetHandleLabel: 'Pega do painel',
        bottomSheetHandleHint: 'Arraste para cima ou para baixo para aumentar ou reduzir o painel',
      },
    },
  },
  ro: {
    bottomSheet: {
      sort: {
        headerTitle: 'Sortare',
        confirmButtonText: 'Confirmă',
      },
      accessibility: {
        resetSortingButtonLabel: 'Resetează',
        closeButtonLabel: 'Închide',
        bottomSheetHandleLabel: 'Mânerul panoului',
        bottomSheetHandleHint: 'Trage în sus sau în jos pentru a mări sau a micșora panoul',
      },
    },
  },
  sl: {
    bottomSheet: {
      sort: {
        headerTitle: 'Razvrščanje',
        confirmButtonText: 'Potrdi',
      },
      accessibility: {
        resetSortingButtonLabel: 'Ponastavi',
        closeButtonLabel: 'Zapri',
        bottomSheetHandleLabel: 'Ročaj plošče',
        bottomSheetHandleHint: 'Povlecite navzgor ali navzdol, da ploščo povečate ali pomanjšate',
      },
    },
  },
  sr: {
    bottomSheet: {
      sort: {
        headerTitle: 'Sortiranje',
        confirmButtonText: 'Potvrdi',
      },
      accessibility: {
        resetSortingButtonLabel: 'Poništi',
        closeButtonLabel: 'Zatvori',
        bottomSheetHandleLabel: 'Ručica panela',
        bottomSheetHandleHint: 'Prevucite nagore ili nadole da biste povećali ili smanjili panel',
      },
    },
  },
  sv: {
    bottomSheet: {
      sort: {
        headerTitle: 'Sortering',
        confirmButtonText: 'Bekräfta',
      },
      accessibility: {
        resetSortingButtonLabel: 'Återställ',
        closeButtonLabel: 'Stäng',
        bottomSheetHandleLabel: 'Panelens handtag',
        bottomSheetHandleHint: 'Dra uppåt eller nedåt för att förstora eller förminska panelen',
      },
    },
  },
}
