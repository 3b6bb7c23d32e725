import { readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { getDefaultConfig } from 'expo/metro-config'
import { type ResolutionContext, resolve } from 'metro-resolver'

const root = join(__dirname, '..')
const files = ['app', 'extensions', 'platform'].flatMap(folder =>
  readdirSync(join(root, folder), { encoding: 'utf8', recursive: true }).map(file => join(root, folder, file)),
)
const forPhones = files.filter(file => /\.(native|ios|android)\.tsx?$/.test(file) && !file.includes('node_modules'))

const context = {
  originModulePath: join(root, 'index.ts'),
  sourceExts: getDefaultConfig(root).resolver!.sourceExts!,
  assetExts: new Set(),
  preferNativePlatform: true,
  getPackageForModule: () => null,
  fileSystemLookup(path: string) {
    const found = statSync(path, { throwIfNoEntry: false })
    return found ? { exists: true, type: found.isFile() ? 'f' : 'd', realPath: path } : { exists: false }
  },
} as unknown as ResolutionContext

// Metro looks for names that end in .ts first: "index.ts" hides "index.native.tsx". TypeScript and Jest would find the right file.
test("phones get the files that are written for them, not the browser's", () => {
  const chosen = forPhones.map(file => {
    const [, name, suffix] = /(.*)\.(native|ios|android)\.tsx?$/.exec(file)!
    return resolve(context, name, suffix === 'native' ? 'ios' : suffix)
  })
  expect(chosen).toEqual(forPhones.map(filePath => ({ type: 'sourceFile', filePath })))
})
