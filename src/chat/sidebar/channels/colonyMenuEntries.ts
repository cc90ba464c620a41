/*
 * Works out what the menu of a colony offers, as groups of entries in a fixed order. Each place in
 * a group holds either an entry or undefined, depending on the person's rights, the actions given
 * and the state of the colony. A last pass removes the gaps and the groups left empty. Nothing is
 * rendered here: the result is icons, translated labels and callbacks.
 */
import {
  Check,
  CirclePlus,
  Compass,
  FolderPlus,
  Hexagon,
  Image,
  LogOut,
  type LucideIcon,
  Pencil,
  Plug,
  ScrollText,
  Settings,
  Trash2,
  UserPlus,
} from 'lucide-react'
import { type AdministrationSection, maySee } from '@/colonies/settings/settingsSections'
import { homeColonyId } from '@/core/localCache'
import type { OwnRights } from '@/core/ownRights'
import type { Colony } from '@/core/records'
import { announce } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'

/** What people do with a colony. An action that isn't given has no entry. */
export type ColonyActions = {
  /**
   * Gets the section to start with, such as `audit-log`.
   */
  onOpenServerSettings?(section: string): void
  /** The sections of the settings that colony administration has a page for. */
  administration?: Partial<Record<AdministrationSection, unknown>>
  onOpenCreateColony?(): void
  onOpenDeleteColony?(colony: Colony): void
  onLeaveColony?(colony: Colony): void
}

/**
 * These two actions are required, so the right to manage channels alone decides whether their
 * entries appear.
 */
export type ColonyMenuProps = ColonyActions & {
  activeColony?: Colony
  onOpenCreateChannel(): void
  onOpenCreateCategory(): void
}

/** An entry whose label changes while the menu is open has an `id`: else it would lose the focus. */
export type Entry = { id?: string; icon: LucideIcon; label: string; isDangerous?: boolean; staysOpen?: boolean; onSelect(): void }

/** What the menu does itself. */
type Own = { may: OwnRights; choosePicture?(): void; isInviteCopied: boolean; isInviteRefused: boolean; copyInvite(): void }

/**
 * An owner can delete the colony, anyone else can leave it. An owner without `onOpenDeleteColony`
 * gets no entry at all, not the one for leaving, and the home colony has neither.
 */
function endOf(colony: Colony, isOwner: boolean, { onOpenDeleteColony, onLeaveColony }: ColonyMenuProps, t: Translate): Entry | undefined {
  const end = isOwner ? onOpenDeleteColony : onLeaveColony
  if (!end || colony.id === homeColonyId) return undefined
  const label = t(isOwner ? 'Hapus Colony' : 'Tinggalkan Colony')
  return { icon: isOwner ? Trash2 : LogOut, label, isDangerous: true, onSelect: () => end(colony) }
}

/** The entries of the colony's menu, group by group. */
export function colonyMenuEntries(props: ColonyMenuProps, own: Own, t: Translate): Entry[][] {
  // The empty default matters: `in` throws on undefined.
  const { activeColony: colony, onOpenServerSettings: openSettings, administration = {}, onOpenCreateColony } = props
  // A settings entry needs a way to open the settings, a page for the section and the right to see
  // it. Only `profile` needs no mention in `administration`.
  const setting = (icon: LucideIcon, label: string, section: 'profile' | AdministrationSection): Entry | undefined =>
    openSettings && (section === 'profile' || section in administration) && maySee(own.may, section)
      ? { icon, label, onSelect: () => openSettings(section) }
      : undefined

  const mayBuild = own.may('manageChannels')
  // The invite entry keeps the menu open so that its label can tell how the copying went; a copied
  // link takes precedence over a refusal. The entry for exploring apps has no condition, so the
  // result is never empty.
  const groups: (Entry | undefined)[][] = [
    [colony && own.choosePicture && { icon: Image, label: t('Ubah Foto Colony'), onSelect: own.choosePicture }],
    [
      colony?.inviteCode
        ? {
            id: 'invite',
            icon: own.isInviteCopied ? Check : UserPlus,
            label: t(
              own.isInviteCopied
                ? 'Link undangan berhasil disalin! 📋'
                : own.isInviteRefused
                  ? 'Browser menolak menyalin.'
                  : 'Undang ke Colony',
            ),
            staysOpen: true,
            onSelect: own.copyInvite,
          }
        : undefined,
      setting(Settings, t('Pengaturan Colony'), 'profile'),
    ],
    [
      mayBuild ? { icon: CirclePlus, label: t('Buat Channel'), onSelect: props.onOpenCreateChannel } : undefined,
      mayBuild ? { icon: FolderPlus, label: t('Buat Kategori'), onSelect: props.onOpenCreateCategory } : undefined,
      onOpenCreateColony && { icon: Hexagon, label: t('Buat Colony Baru'), onSelect: onOpenCreateColony },
    ],
    [setting(ScrollText, t('Log Audit Colony'), 'audit-log'), setting(Plug, t('Integrasi & Bot'), 'integrations')],
    [
      own.may('manageColony') ? setting(Pencil, t('Edit Profil Colony'), 'profile') : undefined,
      { icon: Compass, label: t('Jelajahi Aplikasi'), onSelect: () => announce('quorvane:navigate-home', 'apps') },
    ],
    [colony && endOf(colony, own.may('own'), props, t)],
  ]
  // Without a colony, rights and optional actions, one group with one entry remains.
  return groups.map((entries) => entries.filter((entry) => entry !== undefined)).filter(({ length }) => length > 0)
}
