export const further = {
  cs: {
    preferredLocation: {
      locationPickerPlaceholder: 'Vyberte své oblíbené místo',
      locationFetchError: 'Chyba při načítání dat o poloze',
      dayPrefixes: {
        sun: 'Ne',
        mon: 'Po',
        tue: 'Út',
        wed: 'St',
        thu: 'Čt',
        fri: 'Pá',
        sat: 'So',
      },
      openStatusTexts: {
        opened: 'Otevřeno',
        closed: 'Zavřeno',
      },
      openingTimeMessages: {
        until: 'Do',
        opens: 'Otevírá se',
      },
      selectButton: {
        selectedLabel: 'Vybráno jako oblíbené místo',
        selectLabel: 'Vybrat jako oblíbené místo',
      },
    },
    accessibility: {
      closeLabel: 'Zavřít',
    },
  },
  es: {
    preferredLocation: {
      locationPickerPlaceholder: 'Seleccione su ubicación favorita',
      locationFetchError: 'Error al obtener datos de ubicación',
      dayPrefixes: {
        sun: 'Dom',
        mon: 'Lun',
        tue: 'Mar',
        wed: 'Mié',
        thu: 'Jue',
        fri: 'Vie',
        sat: 'Sáb',
      },
      openStatusTexts: {
        opened: 'Abierto',
        closed: 'Cerrado',
      },
      openingTimeMessages: {
        until: 'Hasta',
        opens: 'Abre',
      },
      selectButton: {
        selectedLabel: 'Seleccionado como ubicación favorita',
        selectLabel: 'Seleccionar como ubicación favorita',
      },
    },
    accessibility: {
      closeLabel: 'Cerrar',
    },
  },
  fr: {
    preferredLocation: {
      locationPickerPlaceholder: 'Sélectionnez votre lieu préféré',
      locationFetchError: 'Erreur lors de la récupération des données de localisation',
      dayPrefixes: {
        sun: 'Dim',
        mon: 'Lun',
        tue: 'Mar',
        wed: 'Mer',
        thu: 'Jeu',
        fri: 'Ven',
        sat: 'Sam',
      },
      openStatusTexts: {
        opened: 'Ouvert',
        closed: 'Fermé',
      },
      openingTimeMessages: {
        until: "Jusqu'à",
        opens: 'Ouvre',
      },
      selectButton: {
        selectedLabel: 'Sélectionné comme emplacement favori',
        selectLabel: 'Sélectionner comme emplacement favori',
      },
    },
    accessibility: {
      closeLabel: 'Fermer',
    },
  },
  hr: {
    preferredLocation: {
      locationPickerPlaceholder: 'Odaberite svoju omiljenu lokaciju',
      locationFetchError: 'Pogreška pri dohvaćanju podataka o lokaciji',
      dayPrefixes: {
        sun: 'Ned',
        mon: 'Pon',
        tue: 'Uto',
        wed: 'Sri',
        thu: 'Čet',
        fri: 'Pet',
        sat: 'Sub',
      },
      openStatusTexts: {
        opened: 'Otvoreno',
        closed: 'Zatvoreno',
      },
      openingTimeMessages: {
        until: 'Do',
        opens: 'Otvara se',
      },
      selectButton: {
        selectedLabel: 'Odabrano kao omiljena lokacija',
        selectLabel: 'Odaberi kao omiljenu lokaciju',
      },
    },
    accessibility: {
      closeLabel: 'Zatvori',
    },
  },
  hu: {
    preferredLocation: {
      locationPickerPlaceholder: 'Válassza ki kedvenc helyét',
      locationFetchError: 'Hiba történt a helyadatok lekérésekor',
      dayPrefixes: {
        sun: 'Vas',
        mon: 'Hét',
        tue: 'Ked',
        wed: 'Sze',
        thu: 'Csü',
        fri: 'Pén',
        sat: 'Szo',
      },
      openStatusTexts: {
        opened: 'Nyitva',
        closed: 'Zárva',
      },
      openingTimeMessages: {
        until: 'Addig',
        opens: 'Nyit',
      },
      selectButton: {
        selectedLabel: 'Kedvenc helyként kijelölve',
        selectLabel: 'Kedvenc helyként kijelölés',
      },
    },
    accessibility: {
      closeLabel: 'Bezárás',
    },
  },
  it: {
    preferredLocation: {
      locationPickerPlaceholder: 'Seleziona la tua posizione preferita',
      locationFetchError: 'Errore nel recupero dati sulla posizione',
      dayPrefixes: {
        sun: 'Dom',
        mon: 'Lun',
        tue: 'Mar',
        wed: 'Mer',
        thu: 'Gio',
        fri: 'Ven',
        sat: 'Sab',
      },
      openStatusTexts: {
        opened: 'Aperto',
        closed: 'Chiuso',
      },
      openingTimeMessages: {
        until: 'Fino a',
        opens: 'Apre',
      },
      selectButton: {
        selectedLabel: 'Selezionato come posizione preferita',
        selectLabel: 'Seleziona come posizione preferita',
      },
    },
    accessibility: {
      closeLabel: 'Chiudi',
    },
  },
  nl: {
    preferredLocation: {
      locationPickerPlaceholder: 'Selecteer uw favoriete locatie',
      locationFetchError: 'Fout bij ophalen van locatiegegevens',
      dayPrefixes: {
        sun: 'Zo',
        mon: 'Ma',
        tue: 'Di',
        wed: 'Wo',
        thu: 'Do',
        fri: 'Vr',
        sat: 'Za',
      },
      openStatusTexts: {
        opened: 'Open',
        closed: 'Gesloten',
      },
      openingTimeMessages: {
        until: 'Tot',
        opens: 'Opent',
      },
      selectButton: {
        selectedLabel: 'Geselecteerd als favoriete locatie',
        selectLabel: 'Selecteer als favoriete locatie',
      },
    },
    accessibility: {
      closeLabel: 'Sluiten',
    },
  },
  pl: {
    preferredLocation: {
      locationPickerPlaceholder: 'Wybierz swoją ulubioną lokalizację',
      locationFetchError: 'Błąd pobierania danych o lokalizacji',
      dayPrefixes: {
        sun: 'Nie',
        mon: 'Pon',
        tue: 'Wto',
        wed: 'Śro',
        thu: 'Czw',
        fri: 'Pią',
        sat: 'Sob',
      },
      openStatusTexts: {
        opened: 'Otwarte',
        closed: 'Zamknięte',
      },
      openingTimeMessages: {
        until: 'Do',
        opens: 'Otwiera się',
      },
      selectButton: {
        selectedLabel: 'Wybrano jako ulubioną lokalizację',
        selectLabel: 'Wybierz jako ulubioną lokalizację',
      },
    },
    accessibility: {
      closeLabel: 'Zamknij',
    },
  },
  pt: {
    preferredLocation: {
      locationPickerPlaceholder: 'Selecione sua localização favorita',
      locationFetchError: 'Erro ao buscar dados de localização',
      dayPrefixes: {
        sun: 'Dom',
        mon: 'Seg',
        tue: 'Ter',
        wed: 'Qua',
        thu: 'Qui',
        fri: 'Sex',
        sat: 'Sáb',
      },
      openStatusTexts: {
        opened: 'Aberto',
        closed: 'Fechado',
      },
      openingTimeMessages: {
        until: 'Até',
        opens: 'Abre',
      },
      selectButton: {
        selectedLabel: 'Selecionado como localização favorita',
        selectLabel: 'Selecionar como localização favorita',
      },
    },
    accessibility: {
      closeLabel: 'Fechar',
    },
  },
  ro: {
    preferredLocation: {
      locationPickerPlaceholder: 'Selectați locația preferată',
      locationFetchError: 'Eroare la preluarea datelor de localizare',
      dayPrefixes: {
        sun: 'Dum',
        mon: 'Lun',
        tue: 'Mar',
        wed: 'Mie',
        thu: 'Joi',
        fri: 'Vin',
        sat: 'Sâm',
      },
      openStatusTexts: {
        opened: 'Deschis',
        closed: 'Închis',
      },
      openingTimeMessages: {
        until: 'Până la',
        opens: 'Se deschide',
      },
      selectButton: {
        selectedLabel: 'Selectat ca locație preferată',
        selectLabel: 'Selectează ca locație preferată',
      },
    },
    accessibility: {
      closeLabel: 'Închide',
    },
  },
  sl: {
    preferredLocation: {
      locationPickerPlaceholder: 'Izberite svojo najljubšo lokacijo',
      locationFetchError: 'Napaka pri pridobivanju podatkov o lokaciji',
      dayPrefixes: {
        sun: 'Ned',
        mon: 'Pon',
        tue: 'Tor',
        wed: 'Sre',
        thu: 'Čet',
        fri: 'Pet',
        sat: 'Sob',
      },
      openStatusTexts: {
        opened: 'Odprto',
        closed: 'Zaprto',
      },
      openingTimeMessages: {
        until: 'Do',
        opens: 'Odpira se',
      },
      selectButton: {
        selectedLabel: 'Izbrano kot priljubljena lokacija',
        selectLabel: 'Izberi kot priljubljeno lokacijo',
      },
    },
    accessibility: {
      closeLabel: 'Zapri',
    },
  },
  sr: {
    preferredLocation: {
      locationPickerPlaceholder: 'Izaberite vašu omiljenu lokaciju',
      locationFetchError: 'Greška pri preuzimanju podataka o lokaciji',
      dayPrefixes: {
        sun: 'Ned',
        mon: 'Pon',
        tue: 'Uto',
        wed: 'Sre',
        thu: 'Čet',
        fri: 'Pet',
        sat: 'Sub',
      },
      openStatusTexts: {
        opened: 'Otvoreno',
        closed: 'Zatvoreno',
      },
      openingTimeMessages: {
        until: 'Do',
        opens: 'Otvara se',
      },
      selectButton: {
        selectedLabel: 'Izabrano kao omiljena lokacija',
        selectLabel: 'Izaberi kao omiljenu lokaciju',
      },
    },
    accessibility: {
      closeLabel: 'Затвори',
    },
  },
  sv: {
    preferredLocation: {
      locationPickerPlaceholder: 'Välj din favoritplats',
      locationFetchError: 'Fel vid hämtning av platsdata',
      dayPrefixes: {
        sun: 'Sön',
        mon: 'Mån',
        tue: 'Tis',
        wed: 'Ons',
        thu: 'Tor',
        fri: 'Fre',
        sat: 'Lör',
      },
      openStatusTexts: {
        opened: 'Öppet',
        closed: 'Stängt',
      },
      openingTimeMessages: {
        until: 'Tills',
        opens: 'Öppnar',
      },
      selectButton: {
        selectedLabel: 'Vald som favoritplats',
        selectLabel: 'Välj som favoritplats',
      },
    },
    accessibility: {
      closeLabel: 'Stäng',
    },
  },
}
