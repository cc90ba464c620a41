/*
 * Describes the groups of safety rules and moves their values between the nested form a colony
 * stores and a flat record with one field per rule. safetyOf flattens after filling in defaults,
 * and toSafetySettings sorts the fields back into their groups. The flat form lets a switch name
 * its rule by key alone, without knowing the group. The group list drives both cards and dialogs,
 * while isKept and rulesOn derive from it what those say about a rule's effect and state.
 */
import type { KnownText } from '@/core/KnownText'
import type { Colony, SafetySettings } from '@/core/records'
import { defaultSafety } from '@/core/services/colony/colonyDefaults'
import { mergeSafety } from '@/core/services/colony/mergeSafety'
import type { SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import '../texts'

/**
 * An intersection of the groups' types. Should two groups ever use the same rule name, safetyOf
 * would let the later group overwrite the earlier, and toSafetySettings would write that one value
 * into both.
 */
type Groups = SafetySettings['raidProtection'] &
  SafetySettings['dmSpamProtection'] &
  SafetySettings['autoMod'] &
  SafetySettings['permissions']

/** All rules side by side: no two groups have one of the same name. */
export type SafetyFields = { [K in keyof Groups]: Groups[K] }

/**
 * The texts are translation keys, which the components pass through t when they render.
 */
export type SafetyGroup = {
  /**
   * Ties the group to its part of the stored settings. The value 'autoMod' is also compared by
   * name, in rulesOn and in the editor, to bring in the phrase list.
   */
  id: keyof SafetySettings
  /**
   * Heads the card in the section, while title heads the dialog. They may differ: autoMod has a
   * longer text here that also mentions the keyword filter.
   */
  card: KnownText
  title: KnownText
  hint: KnownText
  /**
   * Only rules that are on or off have a row. customBlocklist is a list, so it has none and is
   * edited and counted separately.
   */
  rows: SwitchSetting<SafetyFields>[]
}

/**
 * The order here is the order of the cards and of the switches in a dialog. A new rule needs more
 * than a row: it must be in the settings type and in defaultSafety too, since toSafetySettings
 * writes only keys it finds there.
 */
export const safetyGroups: SafetyGroup[] = [
  {
    id: 'raidProtection',
    card: 'Raid Protection and CAPTCHA',
    title: 'Raid Protection and CAPTCHA',
    hint: 'Lindungi colony Anda dari serangan bot otomatis dan gelombang join masif.',
    rows: [
      {
        key: 'captchaOnJoin',
        label: 'Require CAPTCHA for suspicious joins',
        hint: 'Wajibkan verifikasi Cloudflare Turnstile saat mendeteksi aktivitas join mencurigakan.',
      },
      {
        key: 'raidAlerts',
        label: 'Automated Raid Alerts to moderators',
        hint: 'Kirim notifikasi instan ke admin jika laju join melebihi ambang batas normal.',
      },
      {
        key: 'autoPauseInvites',
        label: 'Auto-pause invites during sudden influx',
        hint: 'Jeda seluruh tautan undangan secara otomatis jika terdeteksi serangan raid.',
      },
    ],
  },
  {
    id: 'dmSpamProtection',
    card: 'DM and Spam Protection',
    title: 'DM and Spam Protection',
    hint: 'Cegah spam pesan, link jebakan, dan konten eksplisit yang menyasar anggota colony.',
    rows: [
      {
        key: 'filterExplicitMedia',
        label: 'Scan direct messages for explicit media',
        hint: 'Pindai gambar atau video eksplisit dalam obrolan sesama anggota colony.',
      },
      {
        key: 'blockKnownSpam',
        label: 'Block messages containing known spam phrases',
        hint: 'Blokir pesan yang cocok dengan database spam dan penipuan phishing.',
      },
      {
        key: 'rateLimitNewMembers',
        label: 'Rate limit rapid messages from new members',
        hint: 'Terapkan cooldown pesan otomatis untuk anggota baru (di bawah 10 menit bergabung).',
      },
      {
        key: 'warnUnverifiedLinks',
        label: 'Warn members before opening unverified links',
        hint: 'Tampilkan popup peringatan keamanan saat pengguna mengklik link di luar domain resmi.',
      },
      {
        key: 'filterInvites',
        label: 'Filter suspicious invite links in chat',
        hint: 'Cegah anggota mempromosikan atau mengirim link invite colony lain tanpa izin.',
      },
    ],
  },
  {
    id: 'autoMod',
    card: 'AutoMod Rules & Keyword Filter',
    title: 'AutoMod Rules',
    hint: 'Sistem moderasi otomatis berbasis aturan dan kata kunci untuk menyaring pesan berbahaya.',
    rows: [
      {
        key: 'blockFlaggedWords',
        label: 'Block commonly flagged words',
        hint: 'Blokir kata-kata kasar dan hinaan yang sering dilaporkan komunitas.',
      },
      {
        key: 'blockSevereProfanity',
        label: 'Block severe profanity',
        hint: 'Hanya beberapa kata kasar yang umum, dalam daftar tetap. Tambahkan yang lain di bawah.',
      },
      {
        key: 'blockSpamRepeated',
        label: 'Block spam content & repeated character flooding',
        hint: 'Cegah pengiriman teks berulang-ulang atau pemanjangan karakter secara masif.',
      },
      {
        key: 'blockEveryoneMentions',
        label: 'Block mentions of @everyone by non-admins',
        hint: 'Cegah ping massal yang mengganggu seluruh colony.',
      },
    ],
  },
  {
    id: 'permissions',
    card: 'Permissions & Verification Gates',
    title: 'Permissions Security',
    hint: 'Pengaturan keamanan hak akses krusial untuk mencegah penyalahgunaan peran.',
    rows: [
      {
        key: 'restrictEveryoneMention',
        label: 'Restrict @everyone role mention permission',
        hint: 'Hanya moderator dan admin yang diizinkan melakukan mention @everyone.',
      },
      {
        key: 'disableUploadsUnverified',
        label: 'Disable attachment uploads for unverified accounts',
        hint: 'Cegah akun tamu atau akun tanpa verifikasi mengunggah file media.',
      },
      {
        key: 'require2faModeration',
        label: 'Require 2FA for moderation actions',
        hint: 'Wajibkan autentikasi dua faktor untuk kick, ban, dan modifikasi peran.',
      },
    ],
  },
]

/**
 * Rules with a row that the service acts on. Whatever is missing here is presented as merely
 * stored, so the list has to change together with the service. For example, blockSevereProfanity
 * gives false in isKept and blockFlaggedWords gives true. The phrase list has no row, so it is
 * never asked about.
 */
const enforced: (keyof SafetyFields)[] = ['blockSevereProfanity', 'blockEveryoneMentions']

/** Whether the service stores this rule and doesn't act on it. */
export const isKept = ({ key }: SwitchSetting<SafetyFields>): boolean => !enforced.includes(key)

/** A rule that a colony has never set is as the defaults say; one that is off stays off, and an empty list empty. */
export const safetyOf = ({ safetySettings }: Pick<Colony, 'safetySettings'>): SafetyFields =>
  Object.assign({}, ...Object.values(mergeSafety(safetySettings)))

/**
 * Uses defaultSafety as the map of which rule belongs where: raidAlerts is listed under
 * raidProtection there, so fields.raidAlerts lands in that group. The default values themselves
 * are not used. A field the defaults don't know is left out, and the cast is needed because
 * Object.fromEntries loses the exact keys.
 */
export const toSafetySettings = (fields: SafetyFields): SafetySettings =>
  Object.fromEntries(
    Object.entries(defaultSafety).map(([id, group]) => [
      id,
      Object.fromEntries(Object.keys(group).map((key) => [key, fields[key as keyof SafetyFields]])),
    ]),
  ) as SafetySettings

/** Which rules of a group are on. A list of words counts as one. */
export function rulesOn({ id, rows }: SafetyGroup, fields: SafetyFields): boolean[] {
  // In the order of the rows, one boolean for each.
  const switches = rows.map(({ key }) => fields[key])
  // autoMod thus has five entries for four rows. With all switches off and two phrases listed the
  // result is four times false and then true, which the card counts as 1 of 5.
  return id === 'autoMod' ? [...switches, fields.customBlocklist.length > 0] : switches
}
