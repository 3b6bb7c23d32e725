/** English: the titles of the tabs, which the configuration holds in German. */
export const en = {
  'brivola.navigation': {
    shortcuts: {
      ac79deb2fd69e75ee1fe001c: 'Loyalty club',
      a67210557eccad22c46cf5ee: 'Messages',
      ac407e3625ea447d2412238d: 'Menu',
      a588f1c368544ffebb89febd: 'Contact',
    },
  },
}
