import { makeDocument } from '@app/shell/configuration/makeDocument'
import client from './client.json'
import { shortcuts } from './shortcuts'
import { eveningTheme, theme } from './theme'

export const configuration = makeDocument(client, {
  shortcuts,
  themes: [theme, eveningTheme],
  extensions: {
    // The login's bar writes the client's name. Without this line it shows `pictures/header.png`.
    'brivola.navigation': { backgroundImage: '' },
    // Visitors read news, places and pages. With `true` all of it waits behind the login, for which Apple refuses apps.
    'tarvik.auth': { allScreensProtected: false },
  },
})
