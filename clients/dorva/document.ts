import { makeDocument } from '@app/shell/configuration/makeDocument'
import client from './client.json'
import { shortcuts } from './shortcuts'
import { eveningTheme, theme } from './theme'

export const configuration = makeDocument(client, {
  shortcuts,
  themes: [theme, eveningTheme],
  extensions: {
    'tarvik.auth': {
      providers: {
        facebook: { enabled: true, appId: '100000000000001', appName: 'Dorva' },
        googleSignIn: {
          enabled: true,
          iosClientId: 'com.googleusercontent.apps.100000000001-dorvadorvadorvadorvadorvadorva01',
        },
      },
    },
    'tarvik.firebase': { dynamicLinkDomain: 'dorva.example', dynamicLinks: { enabled: true } },
    'tarvik.facebook': { appId: '1000000000000001', appName: 'Dorva' },
  },
})
