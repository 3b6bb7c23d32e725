import { makeDocument } from '@app/shell/configuration/makeDocument'
import client from './client.json'
import { shortcuts } from './shortcuts'
import { theme } from './theme'

export const configuration = makeDocument(client, {
  shortcuts,
  themes: [theme],
  // Only settings that differ from `app/configuration/extensionSettings.ts`.
  extensions: {
    // Shows the picture with the client's name in every header, instead of the screen's title.
    'brivola.navigation': { showTitle: false, backgroundImageEnabledFirstScreen: false },
    'tarvik.auth': {
      providers: {
        facebook: { enabled: true, appId: '100000000000002', appName: client.name },
        googleSignIn: {
          enabled: true,
          iosClientId: 'com.googleusercontent.apps.100000000002-plainplainplainplainplainplain01',
        },
      },
    },
    'tarvik.firebase': { dynamicLinkDomain: 'plain.example', dynamicLinks: { enabled: true } },
    'tarvik.facebook': { appId: '1000000000000002', appName: client.name },
  },
})
