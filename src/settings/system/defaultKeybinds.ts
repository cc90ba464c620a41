/*
 * Holds a fixed table of shortcuts, grouped by the part of the app they belong to. It is plain
 * data for display: nothing here listens for keys, and changing an entry changes a description,
 * not a shortcut.
 */
import type { KnownText } from '@/core/KnownText'

/**
 * Titles, notes and actions are KnownText, while keys is a plain string that the compiler doesn't
 * check. A note, where there is one, says when the shortcuts of its group work.
 */
type KeybindGroup = { title: KnownText; note?: KnownText; rows: [action: KnownText, keys: string][] }

/**
 * In the keys, one space joins what is pressed together, and a slash with two spaces on either
 * side separates alternatives: 'ALT ↑  /  ↓' stands for ALT with either arrow. Splitting at single
 * spaces isn't reliable, since 'SHIFT PAGE UP' is two keys and not three. Actions are unique
 * within a group but not across the table: 'Focus text area' is under Messages with ESC and under
 * Chat with ANY KEY. Keys repeat as well, ESC in several groups, so neither can identify a row
 * alone.
 */
export const defaultKeybinds: KeybindGroup[] = [
  {
    title: 'Messages',
    note: 'These shortcuts work when focused on a message.',
    rows: [
      ['Edit Message', 'E'],
      ['Delete Message', 'BACKSPACE'],
      ['Pin Message', 'P'],
      ['Add Reaction', '+'],
      ['Reply', 'R'],
      ['Forward Message', 'F'],
      ['Speak Message', 'S'],
      ['Copy Text', 'CTRL C'],
      ['Mark Unread', 'ALT ENTER'],
      ['Focus text area', 'ESC'],
    ],
  },
  {
    title: 'Navigation',
    rows: [
      ['Berpindah antar colony', 'CTRL ALT ↑  /  ↓'],
      ['Navigate between channels', 'ALT ↑  /  ↓'],
      ['Navigate forward and backward in page history', 'ALT ←  /  →'],
      ['Navigate between unread channels', 'ALT SHIFT ↑  /  ↓'],
      ['Navigate between unread channels with mentions', 'CTRL SHIFT ALT ↑  /  ↓'],
      ['Navigate to current call', 'CTRL SHIFT ALT V'],
      ['Berpindah antara colony terakhir dan pesan langsung', 'CTRL ALT →'],
      ['Toggle QuickSwitcher', 'CTRL K'],
      ['Buat atau masuki colony', 'CTRL SHIFT N'],
    ],
  },
  {
    title: 'Drag and Drop',
    note: 'These shortcuts work when focused on a draggable item',
    rows: [
      ['Start Drag and Drop', 'CTRL D'],
      ['Move', '↑  /  ↓'],
      ['Drop item', 'SPACEBAR  /  ENTER'],
      ['Cancel', 'ESC'],
    ],
  },
  {
    title: 'Chat',
    rows: [
      ['Tandai colony sudah dibaca', 'SHIFT ESC'],
      ['Mark channel as read', 'ESC'],
      ['Create a private group', 'CTRL SHIFT T'],
      ['Create a thread', 'CTRL SHIFT ALT N'],
      ['Toggle pins popout', 'CTRL P'],
      ['Toggle inbox popout', 'CTRL I'],
      ['Mark top inbox channel read', 'CTRL SHIFT E'],
      ['Toggle channel member list or voice text chat', 'CTRL U'],
      ['Toggle emoji picker', 'CTRL E'],
      ['Toggle GIF picker', 'CTRL G'],
      ['Toggle sticker picker', 'CTRL S'],
      ['Scroll chat up or down', 'PAGE UP  /  PAGE DOWN'],
      ['Jump to oldest unread message', 'SHIFT PAGE UP'],
      ['Focus text area', 'ANY KEY'],
      ['Record a voice message', 'ALT R'],
      ['Upload a file', 'CTRL SHIFT U'],
      ['Copy channel link', 'CTRL SHIFT L'],
    ],
  },
  {
    title: 'Voice and Video',
    rows: [
      ['Toggle mute', 'CTRL SHIFT M'],
      ['Toggle deafen', 'CTRL SHIFT D'],
      ['Answer incoming call', 'CTRL ENTER'],
      ['Decline incoming call', 'ESC'],
      ['Start call in private message or group', "CTRL '"],
      ['Toggle soundboard', 'CTRL SHIFT B'],
    ],
  },
  {
    title: 'Miscellaneous',
    rows: [
      ['Get help', 'CTRL SHIFT H'],
      ['Search', 'CTRL F'],
      ['Open context menu', 'SHIFT F10'],
      ['Listen to lo-fi music', 'CTRL ALT SHIFT W'],
    ],
  },
]
