/** The client's own texts by language. They override those of the extensions. */
export const clientTranslations = {
  de: {},
  en: {
    'brivola.navigation': {
      shortcuts: {
        ac79deb2fd69e75ee1fe001c: 'Loyalty club',
        ac407e3625ea447d2412238d: 'Menu',
        a67210557eccad22c46cf5ee: 'Messages',
        a588f1c368544ffebb89febd: 'Contact',
        aa2acbad6624e72b1b37207e: 'Social Media',
        a7b1156cc9f7849e7f518dce: 'Facebook',
        a99052eb5c33f449986f17d9: 'Instagram',
      },
    },
  },
}
