const { writeFileSync } = require('node:fs')
const {
  IOSConfig,
  WarningAggregator,
  withDangerousMod,
  withEntitlementsPlist,
  withPodfile,
  withStringsXml,
} = require('expo/config-plugins')

const firebasePods = '$RNFirebaseDisableSPM = true\n'

/**
 * Firebase's Swift packages refuse to be linked statically, which React Native's own need: its pods take their place. Packages that
 * are left out would start with the app; `react-native.config.js` reads both lines.
 */
const withPods = (config, { leftOut, firebase }) =>
  withPodfile(config, podfile => {
    const names = leftOut.map(name => `'${name}'`)
    const contents = podfile.modResults.contents
      .replace(firebasePods, '')
      .replace(/use_expo_modules!.*/, `use_expo_modules!(exclude: [${names}])`)
    podfile.modResults.contents = firebase ? firebasePods + contents : contents
    return podfile
  })

/** Its own plug-in looks for a place that the made project no longer has, and goes on without: there would be no push messages. */
const withFirebaseAtStart = config =>
  withDangerousMod(config, [
    'ios',
    mod => {
      const { path, contents } = IOSConfig.Paths.getAppDelegate(mod.modRequest.projectRoot)
      if (contents.includes('FirebaseApp.configure()')) return mod
      const start = /^ *let delegate = ReactNativeDelegate\(\)/m
      if (!start.test(contents)) throw new Error('The made AppDelegate starts otherwise: Firebase would not start with it.')
      const configured = contents.replace(start, line => `    FirebaseApp.configure()\n${line}`)
      writeFileSync(path, `import FirebaseCore\n${configured}`)
      return mod
    },
  ])

/** Without it the app would end as it starts. Bundles don't need it, so this is looked at when the projects are made. */
const withFacebookToken = config =>
  withStringsXml(config, strings => {
    if (!process.env.FACEBOOK_CLIENT_TOKEN) throw new Error('The client has a Facebook account: set FACEBOOK_CLIENT_TOKEN.')
    return strings
  })

const withoutApple =
  'The client has sign-in with Google or Facebook. Apple then wants its own beside them, and refuses the app without "appleSignIn": true.'

/** Packages ask for these rights by themselves; an account that lacks one of them can't sign the app. */
const withRightsOfAccount = (config, { appleSignIn, otherSignIns, push }) =>
  withEntitlementsPlist(config, entitlements => {
    if (otherSignIns && !appleSignIn) WarningAggregator.addWarningIOS('client.json', withoutApple)
    if (!appleSignIn) delete entitlements.modResults['com.apple.developer.applesignin']
    if (!push) delete entitlements.modResults['aps-environment']
    return entitlements
  })

module.exports = { withFacebookToken, withFirebaseAtStart, withPods, withRightsOfAccount }
