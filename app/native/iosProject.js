const { writeFileSync } = require('node:fs')
const { IOSConfig, WarningAggregator, withDangerousMod, withEntitlementsPlist, withPodfile } = require('expo/config-plugins')
const insertCode = require('./insertCode')

/** Packages that are left out would start with the app; `react-native.config.js` reads this line. */
const withPods = (config, { leftOut }) =>
  withPodfile(config, podfile => {
    const names = leftOut.map(name => `'${name}'`)
    const { contents } = podfile.modResults
    podfile.modResults.contents = contents.replace(/use_expo_modules!.*/, `use_expo_modules!(exclude: [${names}])`)
    return podfile
  })

/** The window is empty while the scripts start anew, after a logout or in another language: else black for whom the phone is dark. */
const colouredWindow = `  override func customize(_ rootView: UIView) {
    rootView.backgroundColor = UIColor(named: "SplashScreenBackground")
    super.customize(rootView)
  }

`

/** Firebase's own plug-in looks for a place that made projects no longer have, and goes on without: no push messages would come. */
const withAppDelegateCode = (config, { firebase }) =>
  withDangerousMod(config, [
    'ios',
    mod => {
      const { path, contents } = IOSConfig.Paths.getAppDelegate(mod.modRequest.projectRoot)
      let code = insertCode(contents, /^ *override func sourceURL/m, colouredWindow)
      if (firebase) {
        code = insertCode(code, /^/, 'import FirebaseCore\n')
        code = insertCode(code, /^ *let delegate = ReactNativeDelegate\(\)/m, '    FirebaseApp.configure()\n')
      }
      writeFileSync(path, code)
      return mod
    },
  ])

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

module.exports = { withAppDelegateCode, withPods, withRightsOfAccount }
