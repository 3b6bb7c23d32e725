const { writeFileSync } = require('node:fs')
const { IOSConfig, WarningAggregator, withDangerousMod, withEntitlementsPlist, withPodfile } = require('expo/config-plugins')
const insertCode = require('./insertCode')

/** Excludes packages from the iOS app. `react-native.config.js` looks for the inserted text. */
const withExcludedPackages = (config, { names }) =>
  withPodfile(config, podfile => {
    const excluded = names.map(name => `'${name}'`)
    const { contents } = podfile.modResults
    podfile.modResults.contents = contents.replace(/use_expo_modules!.*/, `use_expo_modules!(exclude: [${excluded}])`)
    return podfile
  })

/** Without this colour, the window would be black in dark mode while the app restarts, for example after a logout. */
const colouredWindow = `  override func customize(_ rootView: UIView) {
    rootView.backgroundColor = UIColor(named: "SplashScreenBackground")
    super.customize(rootView)
  }

`

/**
 * Lets the app choose the colour of the time in the status bar. Otherwise, `react-native-screens` would choose it by the phone's
 * dark mode, and the time would be invisible on a light header.
 */
const rootViewController = `class RootViewController: ExpoRootViewController {
  override var childForStatusBarStyle: UIViewController? { nil }
}

`
const useRootViewController = `  override func createRootViewController() -> UIViewController {
    RootViewController()
  }

`

/** Lets a video turn to landscape while it fills the display. The names of Apple's classes for that begin with "AV". */
const turningVideos = `  public override func application(
    _ application: UIApplication,
    supportedInterfaceOrientationsFor window: UIWindow?
  ) -> UIInterfaceOrientationMask {
    var shown = window?.rootViewController
    while let next = shown?.presentedViewController, !next.isBeingDismissed {
      shown = next
    }
    if let shown, NSStringFromClass(type(of: shown)).hasPrefix("AV") {
      return .allButUpsideDown
    }
    return super.application(application, supportedInterfaceOrientationsFor: window)
  }

`

/**
 * Enlarges the iPhone's cache, which also keeps pictures. By default, it is too small for all of the client's pictures, and they
 * would be downloaded again at each start. A single picture can use 5% of it.
 */
const largeCache = `    URLCache.shared.diskCapacity = 100_000_000
`

const withAppDelegateCode = (config, { firebase }) =>
  withDangerousMod(config, [
    'ios',
    mod => {
      const { path, contents } = IOSConfig.Paths.getAppDelegate(mod.modRequest.projectRoot)
      let code = insertCode(contents, /^ *override func bundleURL/m, colouredWindow)
      code = insertCode(code, /^ *override func bundleURL/m, useRootViewController)
      code = insertCode(code, /^class ReactNativeDelegate/m, rootViewController)
      code = insertCode(code, /^ *public override func application/m, turningVideos)
      code = insertCode(code, /^ *let delegate = ReactNativeDelegate\(\)/m, largeCache)
      // Starts Firebase. Its Expo plug-in doesn't support the current project template.
      if (firebase) {
        code = insertCode(code, /^/, 'import FirebaseCore\n')
        code = insertCode(code, /^ *let delegate = ReactNativeDelegate\(\)/m, '    FirebaseApp.configure()\n')
      }
      writeFileSync(path, code)
      return mod
    },
  ])

const appleSignInMissing =
  'The client offers sign-in with Google or Facebook. Apple rejects such apps unless they also offer its own: set "appleSignIn": true.'

/** Removes entitlements that the client doesn't use. Otherwise, its Apple account might be unable to sign the app. */
const withoutUnusedEntitlements = (config, { appleSignIn, otherSignIns, push }) =>
  withEntitlementsPlist(config, entitlements => {
    if (otherSignIns && !appleSignIn) WarningAggregator.addWarningIOS('client.json', appleSignInMissing)
    if (!appleSignIn) delete entitlements.modResults['com.apple.developer.applesignin']
    if (!push) delete entitlements.modResults['aps-environment']
    return entitlements
  })

module.exports = { withAppDelegateCode, withExcludedPackages, withoutUnusedEntitlements }
