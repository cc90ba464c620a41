/*
 * Describes three actions to the model as function tools with JSON Schema parameters: opening an
 * app, writing to a person and writing to a colony's channel. The lists of apps are worked into
 * the first one when the module loads, so a new app in the core tables appears in it without a
 * change here. Nothing is carried out here; these are descriptions only.
 */
import { activityAppIds } from '@/core/activityAppIds'
import { activityApps } from '@/core/activityApps'

/**
 * Spread into a larger object where a parameter also needs an `enum`.
 */
const text = (description: string) => ({ type: 'string', description })

/**
 * Properties missing from `required` are optional, like `appName` and `mode` below. The compiler
 * doesn't compare the two, so a misspelt name in `required` goes unnoticed.
 */
const defineTool = (name: string, description: string, properties: Record<string, object>, required: string[]) => ({
  type: 'function',
  function: { name, description, parameters: { type: 'object', properties, required } },
})

/**
 * An id with two other names yields three entries, the id first. 'apps-view' is added by hand
 * because it is a page, not an app.
 */
const appIds = [...Object.entries(activityAppIds).flatMap(([id, otherNames]) => [id, ...otherNames]), 'apps-view']
const appTitles = activityApps.map(({ title }) => title).join(', ')
/**
 * Pairs each id with its title, so the model can get from the name a person uses to the id.
 */
const appNames = activityApps.map(({ id, title }) => `"${id}" untuk ${title}`).join(', ')

/** What the model may propose. Its descriptions are part of the request. */
export const agentToolDefinitions = [
  defineTool(
    'launch_application',
    `Buka atau luncurkan aplikasi aktivitas Quorvane (${appTitles}) atau buka halaman daftar Applications & Activities.`,
    {
      appId: {
        ...text(`ID aplikasi: ${appNames}, "apps-view" untuk halaman daftar Aplikasi & Aktivitas.`),
        enum: appIds,
      },
      appName: text('Nama aplikasi dalam tampilan UI'),
      mode: {
        ...text(
          'Mode peluncuran: "standalone" untuk layar penuh tanpa saluran, "channel" untuk membuka di dalam saluran, "navigation" untuk berpindah ke halaman aplikasi.',
        ),
        enum: ['standalone', 'channel', 'navigation'],
      },
    },
    ['appId'],
  ),
  defineTool(
    'send_direct_message',
    'Kirim atau balas pesan langsung (Direct Message / DM) secara pribadi ke seorang teman atau pengguna.',
    {
      recipient: text('Nama, username (contoh: "@sari_a"), atau ID akun penerima pesan.'),
      content: text('Isi teks pesan yang ingin dikirimkan.'),
    },
    ['recipient', 'content'],
  ),
  defineTool(
    'send_colony_channel_message',
    'Kirim pesan ke saluran/channel teks tertentu di dalam suatu colony/server komunitas.',
    {
      colonyName: text('Nama colony tujuan (contoh: Tech, as, General).'),
      channelName: text('Nama saluran tujuan (contoh: general, pengumuman, asx).'),
      content: text('Isi pesan teks yang ingin dikirimkan ke saluran.'),
    },
    ['colonyName', 'channelName', 'content'],
  ),
]
