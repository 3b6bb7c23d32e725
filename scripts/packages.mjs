// Installs missing packages. Commands in package.json that use tsx need this first, because tsx is one of the packages.
import { installMissing } from './install.mjs'

await installMissing()
