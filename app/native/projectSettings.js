const { withEntitlementsPlist, withPodfile, withStringsXml } = require('expo/config-plugins')

/**
 * Firebase's Swift packages refuse to be linked statically, which React Native's own need: its pods take their place. Packages that
 * are left out would start with the app.
 */
const withPods = (config, { leftOut }) =>
  withPodfile(config, podfile => {
    const line = '$RNFirebaseDisableSPM = true\n'
    const names = leftOut.map(name => `'${name}'`)
    const contents = podfile.modResults.contents.replace(/use_expo_modules!.*/, `use_expo_modules!(exclude: [${names}])`)
    podfile.modResults.contents = contents.startsWith(line) ? contents : line + contents
    return podfile
  })

/** Without it the app would end as it starts. Bundles don't need it, so this is looked at when the projects are made. */
const withFacebookToken = config =>
  withStringsXml(config, strings => {
    if (!process.env.FACEBOOK_CLIENT_TOKEN) throw new Error('The client has a Facebook account: set FACEBOOK_CLIENT_TOKEN.')
    return strings
  })

/** Packages ask for these rights by themselves; an account that lacks one of them can't sign the app. */
const withRightsOfAccount = (config, { appleSignIn, push }) =>
  withEntitlementsPlist(config, entitlements => {
    if (!appleSignIn) delete entitlements.modResults['com.apple.developer.applesignin']
    if (!push) delete entitlements.modResults['aps-environment']
    return entitlements
  })

module.exports = { withFacebookToken, withPods, withRightsOfAccount }
