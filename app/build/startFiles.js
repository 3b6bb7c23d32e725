const { join } = require('node:path')

/** Most functions of these files run at the start: the browser then compiles them beforehand, while they arrive. */
const COMPILE_EARLY = '//# allFunctionsCalledOnLoad\n'

function compileEarly(file, files) {
  file.source = COMPILE_EARLY + file.source
  const map = files.find(({ type, filename }) => type === 'map' && filename === `${file.filename}.map`)
  if (!map) return
  const content = JSON.parse(map.source)
  map.source = JSON.stringify({ ...content, mappings: `;${content.mappings}` }) // Everything stands one line lower.
}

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
    const scripts = files?.filter(({ type }) => type === 'js') ?? []
    const shared = scripts.find(({ filename }) => filename.includes('/__common-'))
    if (shared) loadWithFirstScreen(shared, files)
    for (const file of scripts) if (!file.metadata.isAsync) compileEarly(file, files)
    return bundle
  }
}
