/*
 * Takes over the main settings but runs only endurance.ts, beside this config.
 */
import config from '../playwright.config'

export default { ...config, testDir: '.', testMatch: 'endurance.ts' }
