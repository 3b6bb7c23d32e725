const { join } = require('node:path')

/**
 * What several screens share is a file of its own, which Expo's page loads with the app. Here the page only names it,
 * and the first of those screens loads it: the start stays as light with a hundred screens as with ten.
 */
function loadWithFirstScreen(shared, files) {
  shared.metadata.isAsync = true
  const source = `<meta id="shared-code" content="/${shared.filename}" />`
  files.push({ type: 'css-external', filename: 'shared-code', originFilename: '', metadata: {}, source })
}

/** Changes Metro's configuration so that browsers start the app sooner. */
module.exports = function lightenStart(config) {
  config.transformer.asyncRequireModulePath = join(__dirname, '../start/loadCode.js')
  const serialize = config.serializer.customSerializer
  config.serializer.customSerializer = async (entry, before, graph, options) => {
    const bundle = await serialize(entry, before, graph, options)
    const files = graph.transformOptions.platform === 'web' ? bundle.artifacts : undefined
    const shared = files?.find(({ type, filename }) => type === 'js' && filename.includes('/__common-'))
    if (shared) loadWithFirstScreen(shared, files)
    return bundle
  }
}
