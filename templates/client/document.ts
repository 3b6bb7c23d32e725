import { makeDocument } from '@app/shell/configuration/makeDocument'
import client from './client.json'
import { shortcuts } from './shortcuts'
import { eveningTheme, theme } from './theme'

export const configuration = makeDocument(client, {
  shortcuts,
  themes: [theme, eveningTheme],
  extensions: {
    // Shows the client's name in the login's bar. Without this line, the bar shows `pictures/header.png`.
    'brivola.navigation': { backgroundImage: '' },
    // Visitors can read news, places and pages. With `true`, everything requires a login, and Apple refuses such apps.
    'tarvik.auth': { allScreensProtected: false },
  },
})
