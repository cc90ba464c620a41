/*
 * Supplies the demo's quests and one user's progress on them, with dates counted from the now that
 * the caller passes. The quests are fixed literals without an end date; questsFrom copies them and
 * adds it. questProgressOf refers to quests by id and, for claimed ones, looks them up through
 * questsFrom to put the quest and its reward into the record.
 */
import type { QuestProgress, StoredQuest } from '../store/rows'
import { day } from './moments'

/**
 * The same text as pendakiNusantara.name, but not linked to it: renaming the community leaves the
 * promoter as it is.
 */
const climbers = 'Pendaki Nusantara'
/**
 * Spread into each quest, so the reward's icon is changed in this one place.
 */
const icon = { rewardIcon: '💧' }

/**
 * The type leaves out endsAt because it depends on now. The ids are repeated as strings in
 * questProgressOf, so a renamed quest must be renamed there too.
 */
const quests: Omit<StoredQuest, 'endsAt'>[] = [
  {
    id: 'quest_kuda_gunung',
    title: 'Kuda di Kaki Gunung',
    subtitle: 'Mainkan tiga partai catur bersama teman.',
    category: 'game',
    promoter: climbers,
    coverUrl: '/art/scene-kuda.svg',
    badge: 'Baru',
    rewardDew: 150,
    ...icon,
    target: 3,
    unit: 'partai',
    actionLabel: 'Main catur',
    appId: 'chess',
  },
  {
    id: 'quest_ajak_teman',
    title: 'Ajak Dua Teman',
    subtitle: 'Undang dua orang yang belum pernah naik gunung.',
    category: 'social',
    promoter: climbers,
    coverUrl: '/art/hutan.svg',
    badge: 'Baru',
    rewardDew: 300,
    ...icon,
    target: 2,
    unit: 'orang',
    actionLabel: 'Sudah diajak',
    appId: '',
  },
  {
    id: 'quest_pagi_gunung',
    title: 'Selamat Pagi, Gunung',
    subtitle: 'Kirim foto langit pagi, tujuh hari tanpa jeda.',
    category: 'social',
    promoter: climbers,
    coverUrl: '/art/fajar.svg',
    badge: '',
    rewardDew: 250,
    ...icon,
    target: 7,
    unit: 'hari',
    actionLabel: 'Foto terkirim',
    appId: '',
  },
  {
    id: 'quest_layar_tenda',
    title: 'Layar di Dalam Tenda',
    subtitle: 'Buka acara nonton tiga kali.',
    category: 'activity',
    promoter: 'Layar Tancap',
    coverUrl: '/art/scene-tenda.svg',
    badge: 'Unggulan',
    rewardDew: 200,
    ...icon,
    target: 3,
    unit: 'kali',
    actionLabel: 'Nonton',
    appId: 'watch-together',
  },
  {
    id: 'quest_tiga_resep',
    title: 'Tiga Resep, Satu Api',
    subtitle: 'Bagikan tiga masakan yang matang di kompor gunung.',
    category: 'social',
    promoter: 'Dapur Bersama',
    coverUrl: '/art/scene-api.svg',
    badge: '',
    rewardDew: 180,
    ...icon,
    target: 3,
    unit: 'resep',
    actionLabel: 'Resep dibagikan',
    appId: '',
  },
  {
    id: 'quest_rasi_bintang',
    title: 'Menamai Bintang',
    subtitle: 'Gambar lima rasi bintang di papan tulis bersama.',
    category: 'activity',
    promoter: climbers,
    coverUrl: '/art/scene-bintang.svg',
    badge: '',
    rewardDew: 120,
    ...icon,
    target: 5,
    unit: 'rasi',
    actionLabel: 'Buka papan tulis',
    appId: 'whiteboard',
  },
  {
    id: 'quest_gambar_jalur',
    title: 'Tunjukkan Jalurmu',
    subtitle: 'Bagikan layar dan pandu teman membaca satu peta.',
    category: 'activity',
    promoter: climbers,
    coverUrl: '/art/jalur.svg',
    badge: '',
    rewardDew: 80,
    ...icon,
    target: 1,
    unit: 'kali',
    actionLabel: 'Bagikan layar',
    appId: 'screenshare',
  },
  {
    id: 'quest_wajah_baru',
    title: 'Wajah di Tali Jemuran',
    subtitle: 'Pasang foto profil, supaya teman-teman mengenalimu.',
    category: 'profile',
    promoter: 'Komunitas Quorvane',
    coverUrl: '/art/scene-foto.svg',
    badge: '',
    rewardDew: 60,
    ...icon,
    target: 1,
    unit: 'kali',
    actionLabel: 'Sudah dipasang',
    appId: '',
  },
]

/** As they stand in the service: they end in two months. */
export const questsFrom = (now: number): StoredQuest[] =>
  quests.map((quest) => ({ ...quest, endsAt: new Date(now + 60 * day).toISOString() }))

/** Some in every state, for somebody who has been here for months. */
export function questProgressOf(userId: string, now: number): QuestProgress[] {
  // The id joins quest and user, which gives a user one record for each quest. Nothing is earned
  // until a quest is claimed.
  const of = (questId: string, progress: number, status: QuestProgress['status']): QuestProgress => ({
    id: `${questId}:${userId}`,
    questId,
    userId,
    status,
    progress,
    earned: 0,
  })
  // Progress is a fixed 1, which fits the two quests claimed below, as both have a target of 1.
  const claimed = (questId: string, daysAgo: number): QuestProgress => {
    // An id that matches no quest leaves this undefined, and earned then falls back to 0.
    const quest = questsFrom(now).find(({ id }) => id === questId)
    const earned = quest?.rewardDew ?? 0
    // The spread comes first so that earned replaces the 0 from of. For quest_gambar_jalur this
    // gives 80 earned, claimed four days before now.
    return { ...of(questId, 1, 'claimed'), quest, earned, claimedAt: new Date(now - daysAgo * day).toISOString() }
  }
  // Three of the eight quests get no record here: quest_ajak_teman, quest_tiga_resep and
  // quest_rasi_bintang.
  return [
    of('quest_kuda_gunung', 1, 'in_progress'),
    of('quest_pagi_gunung', 5, 'in_progress'),
    of('quest_layar_tenda', 30, 'completed'),
    claimed('quest_gambar_jalur', 4),
    claimed('quest_wajah_baru', 31),
  ]
}
