import { kindOf, readJson } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import { configuration } from '@client/document'
import { restartApp } from '../restart/restartApp'
import { type BuildContents, fitsThisBuild, hasAllScreens } from './fitsThisBuild'
import { getOwnItem, setOwnItem } from './ownStorage'
import { type ConfigurationUpdate, fetchConfigurationUpdateDraft, fetchCurrentConfigurationUpdate } from './updateRequests'

/**
 * Loads new configurations from the server, so that clients can change their app without releasing a new build. The configuration
 * never changes while the app runs: a newer one is stored and used at the next start. In draft mode and in development builds,
 * the app loads the unpublished draft at every start.
 */
export class ConfigurationUpdateService {
  static readonly TAG = 'ConfigurationUpdateService'
  static readonly CONFIG_UPDATE_KEY = 'CONFIG_UPDATE'
  static readonly DRAFT_MODE_KEY = 'DRAFT_MODE'

  isDraftEnabled = false
  configurationUpdate?: ConfigurationUpdate
  private configurationUpdatePromise: Promise<void> | null = null
  private build: BuildContents = { screens: {}, themes: {} }

  isEnabled(): boolean {
    return Boolean(getBuildConfig().application.configuration_updates?.enabled)
  }

  isOpenBuild(): boolean {
    return !getBuildConfig().release
  }

  /** Called at startup: loads the stored update, then checks for a newer one in the background. */
  async update(build: BuildContents): Promise<void> {
    if (!this.isEnabled()) return this.log('update', 'config update not enabled, do nothing')
    this.log('config update enabled, run update')
    this.build = build
    this.configurationUpdatePromise = this.loadConfigurationUpdate()
    await this.configurationUpdatePromise
    if (!this.isDraftEnabled && !this.isOpenBuild()) await this.fetchAndStoreConfigurationUpdate()
  }

  async getConfigurationUpdate(): Promise<ConfigurationUpdate> {
    this.configurationUpdatePromise ??= this.loadConfigurationUpdate()
    await this.configurationUpdatePromise
    if (!this.configurationUpdate) throw new Error('Configuration update could not be loaded.')
    return this.configurationUpdate
  }

  /** Returns the texts of the current update, by locale. */
  async getTexts(): Promise<ConfigurationUpdate['resources']['translations']> {
    if (!this.isEnabled()) return undefined
    try {
      return (await this.getConfigurationUpdate()).resources.translations
    } catch {
      console.warn('The updated texts could not be loaded.')
      return undefined
    }
  }

  async loadConfigurationUpdate(): Promise<void> {
    if (this.configurationUpdate) throw new Error('configuration update already loaded')
    await this.loadIsDraftEnabled()
    try {
      const update = this.isDraftEnabled || this.isOpenBuild() ? await this.fetchDraft() : await this.readStored()
      if (!update || fitsThisBuild(update.resources?.app_config, this.build)) this.configurationUpdate = update
      else this.log('loadConfigurationUpdate', 'the config does not fit this build')
    } catch (error) {
      this.log('loadConfigurationUpdate', 'failed to load config', kindOf(error))
    }
    if (this.configurationUpdate) return
    // Without a usable update, the app starts with the build's own configuration.
    this.log('loadConfigurationUpdate', 'set config from bundled json')
    this.configurationUpdate = { resources: { app_config: configuration } }
  }

  async loadIsDraftEnabled(): Promise<void> {
    try {
      this.isDraftEnabled = (await getOwnItem(ConfigurationUpdateService.DRAFT_MODE_KEY)) === 'true'
    } catch {
      this.log('failed to load isDraftEnabled from async store')
    }
  }

  async enableDraftMode(): Promise<void> {
    if (this.isEnabled() && !this.isDraftEnabled) await this.switchDraftMode('true', 'failed to enable draft mode')
  }

  disableDraftMode(): Promise<void> {
    return this.switchDraftMode('false', 'failed to disable draft mode')
  }

  async fetchAndStoreConfigurationUpdate(): Promise<void> {
    const current = await this.getConfigurationUpdate()
    const next = await fetchCurrentConfigurationUpdate(current.etag)
    if (!next || this.isSame(next, current)) return this.log('fetchAndStoreConfigurationUpdate', 'no new config returned')
    if (!this.checkForCompatibility(this.build.screens, next) || !fitsThisBuild(next.resources.app_config, this.build)) {
      return this.log('update not compatible, skip it!')
    }
    const tags = `current config etag: ${current.etag}, next config etag: ${next.etag}`
    this.log('fetchAndStoreConfigurationUpdate', `fetch success, ${tags}`)
    await this.saveConfigurationUpdate(next)
  }

  async saveConfigurationUpdate(update: ConfigurationUpdate): Promise<void> {
    try {
      await setOwnItem(ConfigurationUpdateService.CONFIG_UPDATE_KEY, JSON.stringify(update))
      this.log('saveConfigurationUpdate', 'stored new config')
    } catch {
      this.log('saveConfigurationUpdate', 'failed to persist configuration update')
    }
  }

  checkForCompatibility(screens: Record<string, unknown>, update: ConfigurationUpdate): boolean {
    try {
      return hasAllScreens(update.resources.app_config, { ...this.build, screens })
    } catch {
      console.debug('failed to check for config update compatibility')
      return false
    }
  }

  /** Compares the contents, because some servers send no entity tag. */
  private isSame(next: ConfigurationUpdate, current: ConfigurationUpdate): boolean {
    return !next.etag && JSON.stringify(next.resources) === JSON.stringify(current.resources)
  }

  private fetchDraft(): Promise<ConfigurationUpdate> {
    this.log('loadConfigurationUpdate', 'app is in draft mode or open build mode, fetch draft')
    return fetchConfigurationUpdateDraft()
  }

  private async readStored(): Promise<ConfigurationUpdate | undefined> {
    const text = await getOwnItem(ConfigurationUpdateService.CONFIG_UPDATE_KEY)
    if (!text) return undefined
    this.log('loadConfigurationUpdate', 'set config from async store')
    return readJson(text) as ConfigurationUpdate
  }

  private async switchDraftMode(flag: 'true' | 'false', failure: string): Promise<void> {
    try {
      await setOwnItem(ConfigurationUpdateService.DRAFT_MODE_KEY, flag)
    } catch {
      return this.log(failure)
    }
    await restartApp()
  }

  private log(...parts: string[]) {
    console.log(ConfigurationUpdateService.TAG, ...parts)
  }
}

export const configUpdateService = new ConfigurationUpdateService()
