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
    // With `false` visitors read news, places and pages without signing in.
    'tarvik.auth': { allScreensProtected: true },
  },
})
