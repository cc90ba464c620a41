// npm test: types and lint, unit tests, then browser tests against the built page and service.
import { existsSync } from 'node:fs'
import { installMissing, root, run } from './prepare.mjs'

process.chdir(root)
installMissing()
await installChromium()

run('npm run check --silent')
run('npm run unit --silent')
run('npm run e2e --silent -- --retries=1') // a busy machine fails a test now and then; a fault fails twice

async function installChromium() {
  const { chromium } = await import('@playwright/test')
  if (
    [
      process.env.CHROMIUM,
      '/usr/bin/chromium-headless-shell',
      '/usr/bin/chromium',
      '/usr/bin/google-chrome',
      chromium.executablePath(),
    ].some((path) => path && existsSync(path))
  )
    return
  const isRoot = process.getuid?.() === 0
  if (isRoot && existsSync('/usr/bin/apt-get'))
    return run('apt-get update -qq && (apt-get install -y -qq chromium-headless-shell || apt-get install -y -qq chromium) > /dev/null')
  console.log('The browser tests need Chromium. Trying to install it; if that fails, set CHROMIUM to the program of one you have.')
  run('npx playwright install chromium')
}
