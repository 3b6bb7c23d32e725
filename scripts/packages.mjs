// Installs missing packages, for those commands in package.json that need packages before they could install any.
import { installMissing } from './install.mjs'

await installMissing()
