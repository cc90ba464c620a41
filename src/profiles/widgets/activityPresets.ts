/** Stored as they stand: others read them as their author chose them. */
export const ACTIVITY_PRESETS = [
  { label: '💻 Coding', title: 'Coding & Dev', subtitle: 'Mengerjakan fitur baru', icon: '💻' },
  { label: '🎨 UI Design', title: 'UI/UX Design', subtitle: 'Merapikan komponen antarmuka', icon: '🎨' },
  { label: '🎧 Audio', title: 'Mendengarkan Musik', subtitle: 'Lo-Fi Chill Beats', icon: '🎧' },
  { label: '🚀 Focus', title: 'Focus Sprint', subtitle: 'Mohon tidak diganggu', icon: '🚀' },
  { label: '☕ Rehat', title: 'Rehat Santai', subtitle: 'Menikmati kopi', icon: '☕' },
  { label: '📚 Riset', title: 'Riset & Belajar', subtitle: 'Mempelajari dokumentasi', icon: '📚' },
] as const
