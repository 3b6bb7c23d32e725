const { withEntitlementsPlist, withPodfile } = require('expo/config-plugins')

/** Firebase's Swift packages refuse to be linked statically, which React Native's own need: its pods take their place. */
const withFirebasePods = config =>
  withPodfile(config, podfile => {
    const line = '$RNFirebaseDisableSPM = true\n'
    const { contents } = podfile.modResults
    podfile.modResults.contents = contents.startsWith(line) ? contents : line + contents
    return podfile
  })

/** Packages ask for these rights by themselves; an account that lacks one of them can't sign the app. */
const withRightsOfAccount = (config, { appleSignIn, push }) =>
  withEntitlementsPlist(config, entitlements => {
    if (!appleSignIn) delete entitlements.modResults['com.apple.developer.applesignin']
    if (!push) delete entitlements.modResults['aps-environment']
    return entitlements
  })

module.exports = { withFirebasePods, withRightsOfAccount }
