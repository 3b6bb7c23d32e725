const load = require('expo/internal/async-require-module')

/** The page names the file of what several screens share, see `metro.config.js`. */
async function loadSharedCode() {
  const file = process.env.EXPO_OS === 'web' && document.getElementById('shared-code')?.content
  if (file) await globalThis.__loadBundleAsync(file)
}

/** Stands behind every `import()`: no screen runs before the code that it shares with others. */
async function loadCode(module, files, name) {
  const shared = loadSharedCode()
  load.prefetch(module, files)
  await shared
  return load(module, files, name)
}

module.exports = Object.assign(loadCode, load)
