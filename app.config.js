/** What the native projects are made of; a plug-in that needs an account is added only when its values are set. */
module.exports = {
  expo: {
    name: 'Dorva',
    slug: 'dorva',
    scheme: 'dorva',
    version: '1.0.0',
    orientation: 'portrait',
    userInterfaceStyle: 'automatic',
    ios: { bundleIdentifier: 'example.dorva.app', supportsTablet: true, buildNumber: '1' },
    android: { package: 'example.dorva.app', versionCode: 1 },
    web: { bundler: 'metro', output: 'single', name: 'Dorva', themeColor: '#eeead1' },
    extra: { buildNumber: '1' },
    plugins: ['expo-secure-store', 'expo-localization'],
  },
}
