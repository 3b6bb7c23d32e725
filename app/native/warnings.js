const { WarningAggregator, withDangerousMod } = require('expo/config-plugins')

/** Prints warnings when the native projects are created. Otherwise, developers would only hear of them when they build a release. */
module.exports = (config, { android, ios }) => {
  const print = (texts, warn) => mod => {
    for (const text of texts) warn('before the release', text)
    return mod
  }
  const withAndroid = withDangerousMod(config, ['android', print(android, WarningAggregator.addWarningAndroid)])
  return withDangerousMod(withAndroid, ['ios', print(ios, WarningAggregator.addWarningIOS)])
}
