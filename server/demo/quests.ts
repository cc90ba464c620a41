import type { StoredQuest } from '../store/rows'

const promoter = 'Pendaki Nusantara'
const icon = { rewardIcon: '💧' }

export const quests: Omit<StoredQuest, 'endsAt'>[] = [
  {
    id: 'quest_kuda_gunung',
    title: 'Kuda di Kaki Gunung',
    subtitle: 'Mainkan tiga partai catur bersama teman.',
    category: 'game',
    promoter,
    coverUrl: '/art/hutan.svg',
    badge: 'Baru',
    rewardDew: 150,
    ...icon,
    target: 3,
    unit: 'partai',
    actionLabel: 'Main catur',
    appId: 'chess',
  },
  {
    id: 'quest_layar_tenda',
    title: 'Layar di Dalam Tenda',
    subtitle: 'Nonton bareng selama 30 menit.',
    category: 'activity',
    promoter: 'Layar Tancap',
    coverUrl: '/art/fajar.svg',
    badge: 'Unggulan',
    rewardDew: 200,
    ...icon,
    target: 30,
    unit: 'menit',
    actionLabel: 'Nonton',
    appId: 'watch-together',
  },
  {
    id: 'quest_gambar_jalur',
    title: 'Gambar Jalurmu',
    subtitle: 'Buat satu peta di papan tulis bersama.',
    category: 'activity',
    promoter,
    coverUrl: '/art/jalur.svg',
    badge: '',
    rewardDew: 80,
    ...icon,
    target: 1,
    unit: 'kali',
    actionLabel: 'Buka papan tulis',
    appId: 'whiteboard',
  },
]
