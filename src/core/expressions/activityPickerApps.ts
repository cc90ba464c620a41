/*
 * A fixed list of activities with the texts and styling to show for each. It is plain data:
 * nothing here looks an entry up or checks it.
 */
import type { KnownText } from '../KnownText'
/**
 * Every field is required, so an entry that leaves one out doesn't compile.
 */
export type ActivityPickerApp = {
  /**
   * Nothing enforces that ids differ; a new entry has to bring one that isn't taken.
   */
  id: string
  title: string
  developer: string
  /**
   * Entries of the two groups are mixed in the list: `chess` is promoted but stands after two of
   * the other group. Whoever shows them by group has to filter, not cut the list at one place.
   */
  group: 'Promoted' | 'Productivity & Dev'
  /**
   * A short name such as `youtube`, not an address or a path.
   */
  icon: string
  iconBg: string
  /**
   * Utility classes, despite the name not always a gradient: `watch-together` has the plain
   * `bg-white`.
   */
  bannerGradient: string
  /**
   * Typed more closely than `title` and `developer`, which take any string.
   */
  description: KnownText
}

/** What is known of an activity that the app catalogue doesn't hold. */
export const activityPickerApps: readonly ActivityPickerApp[] = [
  {
    id: 'quorvane-flow',
    title: 'Quorvane Flow',
    developer: 'Quorvane Official',
    group: 'Promoted',
    icon: 'platform',
    iconBg: 'bg-blue-600',
    bannerGradient: 'from-blue-600 to-indigo-800',
    description: 'Bangun dan orkestrasi otomasi alur kerja secara visual dengan pemicu, aksi, dan single sign-on otomatis.',
  },
  {
    id: 'watch-together',
    title: 'Watch Together',
    developer: 'YouTube',
    group: 'Promoted',
    icon: 'youtube',
    iconBg: 'bg-white',
    bannerGradient: 'bg-white',
    description: 'Tonton video YouTube bersama rekan secara sinkron realtime tanpa delay.',
  },
  {
    id: 'tradingview',
    title: 'TradingView Charts',
    developer: 'TradingView (Open Source)',
    group: 'Productivity & Dev',
    icon: 'tradingview',
    iconBg: 'bg-blue-600',
    bannerGradient: 'from-blue-600 to-indigo-700',
    description: 'Analisis teknikal, candlestick chart, indikator MA & volume realtime untuk Crypto, Saham, dan Forex.',
  },
  {
    id: 'whiteboard',
    title: 'Velbrook Whiteboard',
    developer: 'Quorvane Native',
    group: 'Productivity & Dev',
    icon: 'whiteboard',
    iconBg: 'bg-blue-600',
    bannerGradient: 'from-blue-600 to-indigo-700',
    description: 'Papan tulis kolaboratif realtime untuk sketching arsitektur sistem dan wireframing.',
  },
  {
    id: 'chess',
    title: 'Quorvane Chess',
    developer: 'Quorvane Native',
    group: 'Promoted',
    icon: 'chess',
    iconBg: 'bg-amber-600',
    bannerGradient: 'from-amber-600 to-stone-800',
    description: 'Bermain catur interaktif realtime bersama bot AI cerdas atau teman colony.',
  },
  {
    id: 'screenshare',
    title: 'Share Screen',
    developer: 'Quorvane Native',
    group: 'Productivity & Dev',
    icon: 'screenshare',
    iconBg: 'bg-purple-600',
    bannerGradient: 'from-purple-600 to-indigo-800',
    description: 'Bagikan layar atau jendela aplikasi dengan audio jernih dan latensi rendah.',
  },
]
