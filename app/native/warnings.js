const { WarningAggregator, withDangerousMod } = require('expo/config-plugins')

/** Prints warnings when the native projects are created. Otherwise, developers would only hear of them when they build a release. */
module.exports = (config, { texts }) => {
  const print = warn => mod => {
    for (const text of texts) warn('before the release', text)
    return mod
  }
  const withAndroid = withDangerousMod(config, ['android', print(WarningAggregator.addWarningAndroid)])
  return withDangerousMod(withAndroid, ['ios', print(WarningAggregator.addWarningIOS)])
}
