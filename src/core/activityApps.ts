/*
 * Describes the six built-in apps in one table and derives two lists from it. `activityApps` joins
 * each record with its id, in the key order of `activityAppIds`; `activityLooks` flattens the
 * `chat` part of each record and keeps the order of `records` itself. That second order matters
 * where the first fitting hint counts: 'quorvane-chess' holds both 'chess' and 'quorvane', and it
 * is chess that fits first, because 'quorvane-flow' stands last. Both lists are built once, when
 * the module loads.
 */
import { type ActivityAppId, activityAppIds } from './activityAppIds'
import type { KnownText } from './KnownText'
import type { AppCatalogEntry } from './records'

/** The pictures that an app can have as its icon. */
export type AppIconName =
  'QuorvaneLogo' | 'YouTubeIcon' | 'TradingViewIcon' | 'Crown' | 'Palette' | 'ScreenShare' | 'Sparkles' | 'Gamepad2' | 'Tv'

/**
 * The part of a record that is shown to people. `Required` takes away any optional mark that the
 * catalogue entry has on these fields, so a record that lacks one of them doesn't compile. The
 * four longer texts are `KnownText`, which is what `Translate` takes: a new sentence compiles only
 * once a table has a row for it, and changing a sentence here means changing its row as well.
 * Titles, badges and the other picked fields keep the types of the catalogue entry.
 */
type Said = Required<Pick<AppCatalogEntry, 'title' | 'bannerTitle' | 'developer' | 'category' | 'badge' | 'accentColor'>> &
  Required<Pick<AppCatalogEntry, 'iconBg' | 'bannerGradient' | 'screenshots'>> &
  Record<'tagline' | 'description' | 'overviewLong' | 'howToPlay', KnownText>

/**
 * `activityLooks` spreads `chat` after the title and the icon, so an `iconName` inside `chat`
 * replaces the outer one: 'quorvane-flow' has 'QuorvaneLogo' in `activityApps` but 'Sparkles' in
 * conversations, while 'chess' names none there and keeps 'Crown'. Leave the key out where the
 * icon is the same, since a key that is present with undefined would overwrite the outer icon too.
 */
type ActivityAppRecord = Said & {
  /**
   * A name and not a component, so this table stays plain data and imports no pictures. Whoever
   * draws an app has to turn the name into its icon, and a new icon needs its name in
   * `AppIconName` first.
   */
  iconName: AppIconName
  /**
   * The key can't be left out: an app without a banner picture has to say null, and readers have
   * to allow for it, though each of the six records names a path.
   */
  bannerImage: string | null
  /** Its look in a conversation, the same on every theme. */
  chat: {
    /** Its icon's name in invitations. */
    type: string
    /** Where it isn't the app's own. */
    iconName?: AppIconName
    /** Behind the icon. */
    bg: string
    /** Of the invitation. */
    gradient: string
    /** An invitation to something unknown looks the same when one of these stands in its id, icon or name. */
    hints: string[]
  }
}

/**
 * All there is to know of an app, but for its pane (`activities/stage/activityPanes.ts`). Every list, bar, invitation and the
 * assistant read it here. Of several hints that fit, the first one counts.
 */
const records: Record<ActivityAppId, ActivityAppRecord> = {
  'watch-together': {
    title: 'Watch Together',
    bannerTitle: 'WATCH TOGETHER',
    developer: 'Quorvane Native',
    category: 'entertainment',
    badge: 'POPULER',
    iconName: 'YouTubeIcon',
    accentColor: '#ef4444',
    iconBg: 'bg-red-500/10 border-red-500/20',
    bannerGradient: 'from-red-600 via-rose-700 to-zinc-950',
    bannerImage: '/art/scene-nonton.svg',
    screenshots: ['/art/apps/watch-together.jpg'],
    tagline: 'Tonton video YouTube bersama...',
    description: 'Tonton video YouTube bersama rekan secara sinkron realtime tanpa delay.',
    overviewLong:
      'Video, playlist, musik, dan siaran langsung diputar serentak untuk semua orang di panggilan, dengan satu antrean milik bersama.',
    howToPlay: 'Cari video atau tempel tautannya, lalu pilih. Semua orang di panggilan langsung ikut menonton.',
    chat: {
      type: 'youtube',
      bg: 'bg-white',
      gradient: 'border-red-500/30 from-[#4d1014] via-[#330c0f] to-[#1f0709]',
      hints: ['watch-together', 'youtube', '▶'],
    },
  },
  tradingview: {
    title: 'TradingView Charts',
    bannerTitle: 'TRADINGVIEW',
    developer: 'TradingView',
    category: 'productivity',
    badge: 'OPEN SOURCE',
    iconName: 'TradingViewIcon',
    accentColor: '#2962ff',
    iconBg: 'bg-[#1e222d] border-sky-500/30',
    bannerGradient: 'from-blue-600 via-indigo-700 to-zinc-950',
    bannerImage: '/art/scene-grafik.svg',
    screenshots: ['/art/apps/tradingview.jpg'],
    tagline: 'Grafik pasar finansial & kripto realtime...',
    description: 'Analisis teknikal, candlestick chart, indikator MA & volume realtime untuk Crypto, Saham, dan Forex.',
    overviewLong: 'Grafik candlestick dengan indikator untuk kripto, saham, dan forex, dari satu menit sampai satu hari.',
    howToPlay: 'Buka grafik, pilih simbol dan rentang waktu, lalu tambahkan indikator yang Anda perlukan.',
    chat: {
      type: 'tradingview',
      bg: 'bg-[#131722]',
      gradient: 'border-blue-500/30 from-[#131722] via-[#0d1017] to-[#080a0f]',
      hints: ['tradingview', 'trading', 'chart', '📈'],
    },
  },
  whiteboard: {
    title: 'Velbrook Whiteboard',
    bannerTitle: 'VELBROOK',
    developer: 'Quorvane Native',
    category: 'productivity',
    badge: 'OFFICIAL',
    iconName: 'Palette',
    accentColor: '#3b82f6',
    iconBg: 'bg-blue-500/10 border-blue-500/20',
    bannerGradient: 'from-blue-600 via-indigo-700 to-slate-950',
    bannerImage: '/art/scene-papan.svg',
    screenshots: ['/art/apps/whiteboard.jpg'],
    tagline: 'Papan tulis kolaboratif realtime...',
    description: 'Papan tulis kolaboratif realtime untuk sketching arsitektur sistem dan wireframing.',
    overviewLong: 'Kanvas tanpa batas untuk sketsa, diagram, dan wireframe. Goresan Anda langsung terlihat oleh semua orang.',
    howToPlay: 'Pilih alat di atas kanvas dan mulai menggambar. Geser kanvas dengan dua jari atau tombol spasi.',
    chat: {
      type: 'whiteboard',
      bg: 'bg-[#2563eb]',
      gradient: 'border-blue-500/30 from-[#1e3a8a] via-[#172554] to-[#0f172a]',
      hints: ['whiteboard', 'velbrook', '🎨'],
    },
  },
  chess: {
    title: 'Quorvane Chess',
    bannerTitle: 'QUORVANE CHESS',
    developer: 'Quorvane Native',
    category: 'game',
    badge: 'OFFICIAL',
    iconName: 'Crown',
    accentColor: '#f59e0b',
    iconBg: 'bg-amber-500/10 border-amber-500/20',
    bannerGradient: 'from-amber-700 via-stone-800 to-zinc-950',
    bannerImage: '/art/scene-catur.svg',
    screenshots: ['/art/apps/chess-friends.jpg', '/art/apps/chess-bot.jpg'],
    tagline: 'Main catur bersama lawan Bot atau teman...',
    description: 'Bermain catur interaktif realtime bersama bot AI cerdas atau teman colony.',
    overviewLong: 'Main catur di saluran suara melawan teman atau bot. Setiap langkah diperiksa, dan semua orang dapat menonton.',
    howToPlay: 'Pilih kursi putih atau hitam, lalu tekan bidak dan petak tujuannya.',
    chat: {
      type: 'chess',
      bg: 'bg-[#b45309]',
      gradient: 'border-amber-500/30 from-[#451a03] via-[#291002] to-[#120701]',
      hints: ['chess', 'catur', '👑', '♟'],
    },
  },
  screenshare: {
    title: 'Share Screen',
    bannerTitle: 'SHARE SCREEN',
    developer: 'Quorvane Native',
    category: 'productivity',
    badge: 'OFFICIAL',
    iconName: 'ScreenShare',
    accentColor: '#8b5cf6',
    iconBg: 'bg-violet-500/10 border-violet-500/20',
    bannerGradient: 'from-violet-600 via-purple-700 to-zinc-950',
    bannerImage: '/art/scene-layar.svg',
    screenshots: ['/art/apps/screenshare.jpg'],
    tagline: 'Berbagi layar komputer & presentasi...',
    description: 'Bagikan layar atau jendela aplikasi dalam panggilan.',
    overviewLong: 'Tunjukkan sebuah jendela, tab, atau seluruh layar kepada semua orang dalam panggilan.',
    howToPlay: 'Masuk ke panggilan, tekan tombol berbagi, lalu pilih apa yang boleh dilihat orang lain.',
    chat: {
      type: 'screenshare',
      bg: 'bg-[#7c3aed]',
      gradient: 'border-purple-500/30 from-[#4c1d95] via-[#2e1065] to-[#170733]',
      hints: ['screenshare', 'screen', 'layar', '🖥'],
    },
  },
  'quorvane-flow': {
    title: 'Quorvane Flow',
    bannerTitle: 'QUORVANE FLOW',
    developer: 'Quorvane Official',
    category: 'productivity',
    badge: 'OFFICIAL',
    iconName: 'QuorvaneLogo',
    accentColor: '#2563eb',
    iconBg: 'bg-primary/10 border-primary/20',
    bannerGradient: 'from-blue-600 via-indigo-800 to-zinc-950',
    bannerImage: '/art/scene-alur.svg',
    screenshots: ['/art/apps/quorvane-flow.jpg'],
    tagline: 'Otomasi alur kerja visual dengan integrasi cerdas...',
    description: 'Bangun dan orkestrasi otomasi alur kerja secara visual dengan pemicu dan aksi.',
    overviewLong:
      'Hubungkan pemicu, aksi, dan webhook sebagai simpul di satu kanvas, lalu biarkan pekerjaan berulang berjalan sendiri. Alat ini punya halaman masuknya sendiri.',
    howToPlay: 'Buka aplikasi, pilih pemicu, lalu sambungkan aksi yang harus mengikutinya.',
    chat: {
      type: 'platform',
      iconName: 'Sparkles',
      bg: 'bg-blue-600',
      gradient: 'border-blue-500/30 from-blue-700 via-indigo-950 to-[#07070f]',
      hints: ['flow', 'platform', 'quorvane', '✨'],
    },
  },
}

/**
 * `Object.keys` gives plain strings, hence the cast; it holds because the ids are by definition
 * the keys of this very object. Keys like these come in the order in which they are written, so
 * the apps run from 'quorvane-flow' over 'watch-together' to 'screenshare', whatever the order of
 * `records`. To move an app in the catalogue, move its line in `activityAppIds`. An id that is
 * added there without a record doesn't compile, as `records` must have a row for each id.
 */
const idsInOrder = Object.keys(activityAppIds) as ActivityAppId[]

/** In the order of the catalogue. */
export const activityApps = idsInOrder.map((id) => ({ id, ...records[id] }))

/** How conversations draw them. */
export const activityLooks = Object.entries(records).map(([id, { title, iconName, chat }]) => ({ id, name: title, iconName, ...chat }))
