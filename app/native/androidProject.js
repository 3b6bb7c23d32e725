const { join } = require('node:path')
const {
  AndroidConfig,
  withAndroidManifest,
  withDangerousMod,
  withGradleProperties,
  withMainActivity,
  withStringsXml,
  XML,
} = require('expo/config-plugins')
const insertCode = require('./insertCode')

const dropFollowed = `    // Who comes back by the list of recent apps, or whose window the system makes anew, has followed this link or message already.
    val isFromRecentApps = ((intent?.flags ?: 0) and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isFromRecentApps || savedInstanceState != null) intent = android.content.Intent()
`

/** Firebase asks the window what has opened it. Once Android has ended the app in the background, a tapped message only comes this way. */
const keepLatest = `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`

/** Each time that Android makes the app's window, it hands out the link or push message that the app was once started with. */
const withLinksFollowedOnce = config =>
  withMainActivity(config, activity => {
    const code = insertCode(activity.modResults.contents, /^ *super\.onCreate\(null\)/m, dropFollowed)
    activity.modResults.contents = insertCode(code, /^ *override fun onCreate\(/m, keepLatest)
    return activity
  })

/**
 * Customers may change these settings while the app is open: without this its window would be closed, with everything they do there.
 * The display size (`density`) isn't listed. React Native keeps the old size of letters then, and only a new window has the right one.
 */
const changesOfLetters = ['fontScale', 'fontWeightAdjustment']

const withWindowKept = config =>
  withAndroidManifest(config, manifest => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults)
    const changes = [...activity['android:configChanges'].split('|'), ...changesOfLetters]
    activity['android:configChanges'] = [...new Set(changes)].join('|')
    return manifest
  })

const gradleSettings = {
  // Shrinking the code of some 50 packages needs more than the usual 2 GB.
  'org.gradle.jvmargs': '-Xmx4g -XX:MaxMetaspaceSize=1g',
  // Libraries create classes by name, and their rules rely on a kept class keeping its constructor, which is no longer the default.
  'android.r8.strictFullModeForKeepRules': 'false',
}

const withGradleSettings = config =>
  withGradleProperties(config, properties => {
    const others = properties.modResults.filter(({ key }) => !(key in gradleSettings))
    const own = Object.entries(gradleSettings).map(([key, value]) => ({ type: 'property', key, value }))
    properties.modResults = [...others, ...own]
    return properties
  })

const backgroundService = 'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingHeadlessService'

/** Android shows push messages by itself. The service would start the whole app for each, and all phones would ask the server at once. */
const withoutBackgroundStarts = config =>
  withAndroidManifest(config, manifest => {
    AndroidConfig.Manifest.ensureToolsAvailable(manifest.modResults)
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults)
    const others = (application.service ?? []).filter(({ $ }) => $['android:name'] !== backgroundService)
    application.service = [...others, { $: { 'android:name': backgroundService, 'tools:node': 'remove' } }]
    return manifest
  })

/** Android's settings list push messages by this name, else as "Miscellaneous". The first language is for all others, too. */
const withNameOfMessages = (config, { names }) =>
  withDangerousMod(config, [
    'android',
    async mod => {
      const resources = await AndroidConfig.Paths.getResourceFolderAsync(mod.modRequest.projectRoot)
      const [[, usual]] = names
      for (const [folder, name] of [['values', usual], ...names.map(([language, own]) => [`values-${language}`, own])]) {
        const string = [{ $: { name: 'fcm_fallback_notification_channel_label' }, _: name }]
        await XML.writeXMLAsync({ path: join(resources, folder, 'messages.xml'), xml: { resources: { string } } })
      }
      return mod
    },
  ])

/** Without it the app would end as it starts. Bundles don't need it, so this is looked at when the projects are made. */
const withFacebookToken = config =>
  withStringsXml(config, strings => {
    if (!process.env.FACEBOOK_CLIENT_TOKEN) throw new Error('The client has a Facebook account: set FACEBOOK_CLIENT_TOKEN.')
    return strings
  })

module.exports = {
  withFacebookToken,
  withGradleSettings,
  withLinksFollowedOnce,
  withNameOfMessages,
  withoutBackgroundStarts,
  withWindowKept,
}
