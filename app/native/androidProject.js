const { cpSync } = require('node:fs')
const { join } = require('node:path')
const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withDangerousMod,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
  withStringsXml,
  XML,
} = require('expo/config-plugins')
const insertCode = require('./insertCode')

const dropFollowed = `    // Android passes a link or message again when the app is opened from the recent apps, or after closing its window.
    val isFromRecentApps = ((intent?.flags ?: 0) and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isFromRecentApps || savedInstanceState != null) intent = android.content.Intent()
`

/** Lets Firebase find the push message that the customer has tapped. */
const keepLatest = `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`

/**
 * When Android creates the app's window again, it repeats the link or push message that started the app. This code ignores the
 * repetition.
 */
const withLinksFollowedOnce = config =>
  withMainActivity(config, activity => {
    const code = insertCode(activity.modResults.contents, /^ *super\.onCreate\(null\)/m, dropFollowed)
    activity.modResults.contents = insertCode(code, /^ *override fun onCreate\(/m, keepLatest)
    return activity
  })

/** Adds `Requests.kt` to the project. Its rules must apply before React Native loads. */
const withSafeRequests = config =>
  withMainApplication(
    withDangerousMod(config, [
      'android',
      mod => {
        const target = join(mod.modRequest.platformProjectRoot, 'app/src/main/java/requests/Requests.kt')
        cpSync(join(__dirname, 'Requests.kt'), target)
        return mod
      },
    ]),
    application => {
      const { contents } = application.modResults
      const call = '    requests.changeRequests(this)\n'
      application.modResults.contents = insertCode(contents, /^ *loadReactNative\(this\)/m, call)
      return application
    },
  )

const emptyCache = `    if (cacheDir.usableSpace < 10_000_000) cacheDir.listFiles()?.forEach { it.deleteRecursively() }
`

/**
 * Deletes cached pictures if the phone's storage is full. Otherwise, the database with the customer's vouchers could not be opened,
 * and its package would then delete it.
 */
const withRoomForStorage = config =>
  withMainApplication(config, application => {
    const { contents } = application.modResults
    application.modResults.contents = insertCode(contents, /^ *super\.onCreate\(\)/m, emptyCache)
    return application
  })

/**
 * The app stays open if these settings change: the font size, and those that a new keyboard, scanner or display changes. Without
 * these entries in its manifest, Android would restart the app, and typed texts would be lost.
 */
const harmlessChanges = ['fontScale', 'fontWeightAdjustment', 'navigation', 'touchscreen', 'colorMode']

const withHarmlessChanges = config =>
  withAndroidManifest(config, manifest => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults)
    const changes = [...activity['android:configChanges'].split('|'), ...harmlessChanges]
    activity['android:configChanges'] = [...new Set(changes)].join('|')
    return manifest
  })

/**
 * The app's permissions imply these features. Without these entries, Google Play would hide the app from devices that have no rear
 * camera, whose camera can't focus, or that don't know their location.
 */
const withOptionalFeatures = config =>
  withAndroidManifest(config, manifest => {
    const names = ['android.hardware.camera', 'android.hardware.camera.autofocus', 'android.hardware.location']
    manifest.modResults.manifest['uses-feature'] = names.map(name => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }))
    return manifest
  })

/**
 * Leaves the app's data out when customers copy their phone to a new one. The copy would contain a key of Firebase that only works
 * on the old phone, and customers could no longer sign in by phone number. `allowBackup` doesn't prevent such copies.
 */
const withoutCopiedData = config =>
  withDangerousMod(config, [
    'android',
    async mod => {
      const resources = await AndroidConfig.Paths.getResourceFolderAsync(mod.modRequest.projectRoot)
      // If a rule includes a file, Android leaves out all others. This file doesn't exist.
      const nothing = { include: [{ $: { domain: 'file', path: 'nothing' } }] }
      const xml = { 'data-extraction-rules': { 'cloud-backup': nothing, 'device-transfer': nothing } }
      // Replaces the file of `expo-secure-store` with the same name.
      await XML.writeXMLAsync({ path: join(resources, 'xml/secure_store_data_extraction_rules.xml'), xml })
      return mod
    },
  ])

/** Without this colour, the window would be grey in dark mode while the app restarts, for example after a logout. */
const withColouredWindow = config =>
  withAndroidStyles(config, styles => {
    styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:windowBackground',
      value: '@color/splashscreen_background',
    })
    return styles
  })

/** Without this, Gradle would refuse to build the app if one of its libraries supports writing from right to left. */
const withOwnDirection = config =>
  withAndroidManifest(config, manifest => {
    AndroidConfig.Manifest.ensureToolsAvailable(manifest.modResults)
    AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults).$['tools:replace'] = 'android:supportsRtl'
    return manifest
  })

const gradleSettings = {
  // Shrinking the code of some 50 packages needs more than the default of 2 GB.
  'org.gradle.jvmargs': '-Xmx4g -XX:MaxMetaspaceSize=1g',
  // Some libraries create objects by class name. R8 must not remove the constructors of these classes.
  'android.r8.strictFullModeForKeepRules': 'false',
  // Newer versions of Expo use OkHttp 5 by default. Requests.kt relies on internals of OkHttp 4, so that no payment is sent twice.
  'expo.useOkHttp5': 'false',
}

const withGradleSettings = config =>
  withGradleProperties(config, properties => {
    const unchanged = properties.modResults.filter(({ key }) => !(key in gradleSettings))
    const changed = Object.entries(gradleSettings).map(([key, value]) => ({ type: 'property', key, value }))
    properties.modResults = [...unchanged, ...changed]
    return properties
  })

const datastore = `dependencies {
    implementation("androidx.datastore:datastore-preferences:1.2.1")
}

`

/**
 * Updates a library that `expo-notifications` brings along. Google rejects its older version, which doesn't work on phones with
 * memory pages of 16 KB.
 */
const withLargeMemoryPages = config =>
  withAppBuildGradle(config, gradle => {
    gradle.modResults.contents = insertCode(gradle.modResults.contents, /^dependencies \{/m, datastore)
    return gradle
  })

const backgroundService = 'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingHeadlessService'

/**
 * Removes a service that isn't needed to show push messages. It would start the whole app for each message: after a message to
 * all customers, all phones would send requests at the same time.
 */
const withoutBackgroundStarts = config =>
  withAndroidManifest(config, manifest => {
    AndroidConfig.Manifest.ensureToolsAvailable(manifest.modResults)
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults)
    const others = (application.service ?? []).filter(({ $ }) => $['android:name'] !== backgroundService)
    application.service = [...others, { $: { 'android:name': backgroundService, 'tools:node': 'remove' } }]
    return manifest
  })

/** Names the app's push messages in Android's settings. Languages without a name use the first one in `names`. */
const withNotificationChannel = (config, { names }) =>
  withDangerousMod(config, [
    'android',
    async mod => {
      const resources = await AndroidConfig.Paths.getResourceFolderAsync(mod.modRequest.projectRoot)
      const [[, defaultName]] = names
      const translations = names.map(([language, name]) => [`values-${language}`, name])
      for (const [folder, name] of [['values', defaultName], ...translations]) {
        const string = [{ $: { name: 'fcm_fallback_notification_channel_label' }, _: name }]
        await XML.writeXMLAsync({ path: join(resources, folder, 'messages.xml'), xml: { resources: { string } } })
      }
      return mod
    },
  ])

/** Stops the Android build if Facebook's token is missing, because the app would crash at startup. */
const withFacebookToken = config =>
  withStringsXml(config, strings => {
    if (!process.env.FACEBOOK_CLIENT_TOKEN)
      throw new Error('The client has a Facebook account: write FACEBOOK_CLIENT_TOKEN into the .env file in its folder.')
    return strings
  })

module.exports = {
  withColouredWindow,
  withFacebookToken,
  withGradleSettings,
  withHarmlessChanges,
  withLargeMemoryPages,
  withLinksFollowedOnce,
  withNotificationChannel,
  withOptionalFeatures,
  withOwnDirection,
  withoutBackgroundStarts,
  withoutCopiedData,
  withRoomForStorage,
  withSafeRequests,
}
