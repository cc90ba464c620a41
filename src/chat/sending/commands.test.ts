/*
 * Follows a command through its two halves, finding the app that answers it and writing the
 * prepared reply, and then checks how installed apps stand beside the samples of the directory.
 */
import { expect, test } from 'vitest'
import type { InstalledApp } from '@/core/records'
import { translatorFor } from '@/ui/translation/translate'
import { findSlashCommands } from '../composer/commands/slashCommands'
import { cannedBotReply } from './cannedBotReply'
import { findSlashCommandApp } from './findSlashCommandApp'

const app = (id: string, slashCommands: string[], enabled = true): InstalledApp => ({
  id,
  name: id,
  icon: '',
  description: '',
  category: '',
  verified: false,
  enabled,
  slashCommands,
  allowedChannels: [],
})

// "/queue" and "/far" find an app, but no prepared reply begins so, hence the general line.
// "/farmer" is longer than the commands it resembles: a typed word may shorten a command, not
// extend it.
test.each([
  ['/WARN @budi berisik', 'wardlock-bot', 'Moderasi Otomatis'],
  ['/queue', 'humbeat', 'Perintah `/queue`'],
  ['/far', 'furrowdale', 'Perintah `/far`'],
  ['/farm harvest', 'furrowdale', 'Panen berhasil'],
  ['/imagine prompt:', 'vellumia', '"futuristic neon city"'],
  ['/IMAGINE  Prompt: kucing oren ', 'vellumia', '"kucing oren"'],
  ['/farmer', undefined, ''],
])('"%s" is answered by %s', (text, id, reply) => {
  const found = findSlashCommandApp(text)
  expect(found?.id).toBe(id)
  // Without an app there is nobody to answer, and the empty reply in that row is not looked at.
  if (!found) return
  const answer = cannedBotReply(text, found.name, translatorFor('id'))
  expect(answer).toMatch(/^Tidak ada yang benar-benar dijalankan\.\n/)
  expect(answer).toContain(reply)
})

test('installed apps come first, and keep their samples away when they are switched off', () => {
  const installedApps = [app('radio', ['/play [lagu]']), app('quinzel', ['/quinzel harian'], false)]
  expect(findSlashCommandApp('/play', installedApps)).toMatchObject({ id: 'radio' })
  // Being switched off does not hide an app from this search: it is returned with its `enabled`
  // flag, and the caller has to look at that.
  expect(findSlashCommandApp('/quinzel', installedApps)).toMatchObject({ id: 'quinzel', enabled: false })
  expect(findSlashCommands('/quinzel', { installedApps })).toEqual([])
  // An enabled app does not push out the sample with the same command: both are offered, the
  // installed one first.
  expect(findSlashCommands('/play', { installedApps }).map(({ botId }) => botId)).toEqual(['radio', 'humbeat'])
  expect(findSlashCommands('halo', { installedApps })).toEqual([])
})
