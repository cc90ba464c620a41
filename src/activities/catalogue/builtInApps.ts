import type { KnownText } from '@/core/KnownText'
import './texts'
import type { ActivityApp } from './ActivityApp'
import { resolveAppIcon } from './resolveAppIcon'

type Words = Record<'tagline' | 'description' | 'overviewLong' | 'howToPlay', KnownText>
type Given = Words &
  Pick<
    ActivityApp,
    'id' | 'title' | 'developer' | 'category' | 'badge' | 'serverCount' | 'accentColor' | 'bannerImage' | 'iconBg' | 'bannerGradient'
  > & {
    bannerTitle: string
    screenshots: string[]
  }

const builtIn = (app: Given): ActivityApp => ({
  ...app,
  icon: resolveAppIcon(app.id),
  isPromoted: true,
  supportedLanguages: ['English, US', 'Bahasa Indonesia'],
})

/** What everybody can start, also while the service says nothing. */
export const builtInApps: readonly ActivityApp[] = [
  builtIn({
    id: 'quorvane-flow',
    title: 'Quorvane Flow',
    bannerTitle: 'QUORVANE FLOW',
    developer: 'Quorvane Official',
    category: 'productivity',
    badge: 'OFFICIAL',
    serverCount: 'Official Core',
    accentColor: '#2563eb',
    iconBg: 'bg-primary/10 border-primary/20',
    bannerGradient: 'from-blue-600 via-indigo-800 to-zinc-950',
    bannerImage: '/art/scene-alur.svg',
    screenshots: ['/art/apps/quorvane-flow.jpg'],
    tagline: 'Otomasi alur kerja visual dengan integrasi cerdas...',
    description: 'Bangun dan orkestrasi otomasi alur kerja secara visual dengan pemicu, aksi, dan single sign-on otomatis.',
    overviewLong:
      'Hubungkan pemicu, aksi, dan webhook sebagai simpul di satu kanvas, lalu biarkan pekerjaan berulang berjalan sendiri. Masuk cukup sekali dengan akun Quorvane Anda.',
    howToPlay: 'Buka aplikasi, pilih pemicu, lalu sambungkan aksi yang harus mengikutinya.',
  }),
  builtIn({
    id: 'watch-together',
    title: 'Watch Together',
    bannerTitle: 'WATCH TOGETHER',
    developer: 'YouTube',
    category: 'entertainment',
    badge: 'POPULER',
    serverCount: 'In 787K colonies',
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
  }),
  builtIn({
    id: 'tradingview',
    title: 'TradingView Charts',
    bannerTitle: 'TRADINGVIEW',
    developer: 'TradingView (Open Source)',
    category: 'productivity',
    badge: 'OPEN SOURCE',
    serverCount: 'In 142K colonies',
    accentColor: '#2962ff',
    iconBg: 'bg-[#1e222d] border-sky-500/30',
    bannerGradient: 'from-blue-600 via-indigo-700 to-zinc-950',
    bannerImage: '/art/scene-grafik.svg',
    screenshots: ['/art/apps/tradingview.jpg'],
    tagline: 'Grafik pasar finansial & kripto realtime...',
    description: 'Analisis teknikal, candlestick chart, indikator MA & volume realtime untuk Crypto, Saham, dan Forex.',
    overviewLong: 'Grafik candlestick dengan indikator untuk kripto, saham, dan forex, dari satu menit sampai satu hari.',
    howToPlay: 'Buka grafik, pilih simbol dan rentang waktu, lalu tambahkan indikator yang Anda perlukan.',
  }),
  builtIn({
    id: 'chess',
    title: 'Quorvane Chess',
    bannerTitle: 'QUORVANE CHESS',
    developer: 'Quorvane Native',
    category: 'game',
    badge: 'OFFICIAL',
    serverCount: 'In 310K colonies',
    accentColor: '#f59e0b',
    iconBg: 'bg-amber-500/10 border-amber-500/20',
    bannerGradient: 'from-amber-700 via-stone-800 to-zinc-950',
    bannerImage: '/art/scene-catur.svg',
    screenshots: ['/art/apps/chess-friends.jpg', '/art/apps/chess-bot.jpg'],
    tagline: 'Main catur bersama lawan Bot atau teman...',
    description: 'Bermain catur interaktif realtime bersama bot AI cerdas atau teman colony.',
    overviewLong: 'Main catur di saluran suara melawan teman atau bot. Setiap langkah diperiksa, dan semua orang dapat menonton.',
    howToPlay: 'Pilih kursi putih atau hitam, lalu tekan bidak dan petak tujuannya.',
  }),
  builtIn({
    id: 'whiteboard',
    title: 'Velbrook Whiteboard',
    bannerTitle: 'VELBROOK',
    developer: 'Quorvane Native',
    category: 'productivity',
    badge: 'OFFICIAL',
    serverCount: 'In 520K colonies',
    accentColor: '#3b82f6',
    iconBg: 'bg-blue-500/10 border-blue-500/20',
    bannerGradient: 'from-blue-600 via-indigo-700 to-slate-950',
    bannerImage: '/art/scene-papan.svg',
    screenshots: ['/art/apps/whiteboard.jpg'],
    tagline: 'Papan tulis kolaboratif realtime...',
    description: 'Papan tulis kolaboratif realtime untuk sketching arsitektur sistem dan wireframing.',
    overviewLong: 'Kanvas tanpa batas untuk sketsa, diagram, dan wireframe. Goresan Anda langsung terlihat oleh semua orang.',
    howToPlay: 'Pilih alat di atas kanvas dan mulai menggambar. Geser kanvas dengan dua jari atau tombol spasi.',
  }),
  builtIn({
    id: 'screenshare',
    title: 'Share Screen',
    bannerTitle: 'SHARE SCREEN',
    developer: 'Quorvane Native',
    category: 'productivity',
    badge: 'OFFICIAL',
    serverCount: 'In 950K colonies',
    accentColor: '#8b5cf6',
    iconBg: 'bg-violet-500/10 border-violet-500/20',
    bannerGradient: 'from-violet-600 via-purple-700 to-zinc-950',
    bannerImage: '/art/scene-layar.svg',
    screenshots: ['/art/apps/screenshare.jpg'],
    tagline: 'Berbagi layar komputer & presentasi...',
    description: 'Bagikan layar atau jendela aplikasi dengan audio jernih dan latensi rendah.',
    overviewLong: 'Tunjukkan sebuah jendela, tab, atau seluruh layar beserta suaranya, dengan resolusi dan frame rate pilihan Anda.',
    howToPlay: 'Masuk ke panggilan, tekan tombol berbagi, lalu pilih apa yang boleh dilihat orang lain.',
  }),
]
