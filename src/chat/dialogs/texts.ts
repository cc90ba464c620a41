/*
 * Holds the texts of these dialogs and registers them for translation. The key is the very text
 * that a component passes to t, written in English for some entries and in Indonesian for others.
 * Components here import useTranslation from this module rather than from '../texts', so loading a
 * dialog also runs defineTexts before it renders. The block at the end makes the same keys known
 * to the type checker.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/**
 * An English key has one entry, the Indonesian text; an Indonesian key has its English text in
 * second place. Keys must match the caller's string to the letter: 'Tidak ada teman yang cocok'
 * and the same words with a full stop are two keys with two different translations. A placeholder
 * such as {{name}} has to appear unchanged in the translation too, or the name would not be filled
 * in.
 */
const texts = defineTexts({
  // Channels: create, edit, delete
  in: ['di'],
  'Tipe channel': ['', 'Channel type'],
  'Send messages, images, GIFs, emoji, opinions, and puns': ['Kirim pesan, gambar, GIF, emoji, pendapat, dan candaan'],
  'Hang out together with voice, video, and screen share': ['Kumpul bareng lewat suara, video, dan berbagi layar'],
  'Create a space for organized discussions': ['Ruang untuk diskusi yang tertata'],
  'Manage tasks, workflows, and project progress together': ['Kelola tugas, alur kerja, dan kemajuan proyek bersama'],
  Announcement: ['Pengumuman'],
  Announce: ['Kabar'],
  'Kabar penting untuk semua anggota': ['', 'Important updates for all members'],
  Stage: ['Panggung'],
  'Host events, panels, and Q&As for an audience': ['Gelar acara, diskusi panel, dan tanya jawab untuk penonton'],

  'Nama channel': ['', 'Channel name'],
  'new-channel': ['channel-baru'],
  'new-stage': ['panggung-baru'],
  'Only the owner, admins, and selected members and roles can view this channel.': [
    'Hanya pemilik, admin, serta anggota dan peran terpilih yang dapat melihat channel ini.',
  ],
  'Add Stage moderators': ['Tambah moderator panggung'],
  'Moderator panggung adalah pembicara yang dapat menambah pembicara lain. Mereka juga dapat memulai acara. Mereka tidak harus moderator colony.':
    [
      '',
      "Stage moderators are Speakers who can add other Speakers. They can also start the Stage event. Stage moderators don't have to be mods of the colony.",
    ],
  'Cari peran': ['', 'Search roles'],
  'Belum ada peran sendiri. Pemilik dan admin memoderasi panggung ini.': [
    '',
    'This colony has no roles of its own yet. Its owner and admins moderate this stage.',
  ],
  'Perbarui nama dan deskripsi topik channel.': ['', 'Change the channel’s name and its topic.'],
  'Nama Channel': ['', 'Channel name'],
  'Nama Grup': ['', 'Group name'],
  'Hapus Channel?': ['', 'Delete this channel?'],
  'Hapus channel #{{name}}? Semua isinya terhapus permanen, juga kartu tugas dan jadwalnya.': [
    '',
    'Delete #{{name}}? All that is in it will be gone for good, also its tasks and events.',
  ],

  // Conversations: find one, begin one
  'Cari atau mulai percakapan': ['', 'Find or start a conversation'],
  'Cari orang atau percakapan.': ['', 'Search people and conversations.'],
  'Mau pergi ke mana?': ['', 'Where would you like to go?'],
  'Ingin mengobrol bersama beberapa teman?': ['', 'Would you like to talk with several friends?'],
  'Percakapan Sebelumnya': ['', 'Earlier conversations'],
  'Mulai Percakapan Baru': ['', 'Start a new conversation'],
  'Ketik nama anggota untuk mencari dan memulai percakapan langsung.': ['', 'Type somebody’s name to find them and write to them.'],
  'Pilih hingga 9 teman untuk bergabung dalam obrolan grup.': ['', 'Choose up to 9 friends for a group conversation.'],
  'Nama Grup (Opsional)': ['', 'Group name (optional)'],
  'Contoh: Tim Kerja, Diskusi Proyek...': ['', 'Such as: Weekend hikers, Project talk...'],
  'Ketik nama teman untuk mencari...': ['', 'Type a friend’s name...'],
  'teman terpilih': ['', 'friends chosen'],
  'Pilih minimal 1 teman': ['', 'Choose at least 1 friend'],
  'Yang dipilih muncul di sini.': ['', 'Whom you choose appears here.'],
  'Tidak ada teman yang cocok': ['', 'No friend has that name'],
  'Coba periksa ejaan nama atau kata kunci pencarian Anda.': ['', 'Check how you have written it.'],
  'Memuat daftar teman...': ['', 'Loading your friends...'],
  'Belum ada teman di daftar kontak Anda': ['', 'You have no friends here yet'],
  'Tambahkan teman terlebih dahulu melalui menu Teman untuk mulai mengobrol bersama dalam grup.': [
    '',
    'Add somebody on the friends page first, then start a group together.',
  ],

  'Pilih teman yang ingin Anda undang ke dalam obrolan grup ini.': ['', 'Choose a friend to invite to this group.'],
  'Cari teman...': ['', 'Search friends...'],
  'Semua teman Anda sudah berada di dalam grup ini.': ['', 'All your friends are in this group already.'],
  'Tidak ada teman yang cocok.': ['', 'No friend matches.'],
  Tambahkan: ['', 'Add'],
  'Teman berhasil ditambahkan ke grup!': ['', 'Your friend is in the group now!'],
})

/**
 * Merges the keys of this table into the Texts interface of '@/core/KnownText', the module whose
 * KnownText type channelKindChoices uses for its titles and descriptions. The body is empty
 * because the members come from the Record it extends, so there is no second list to keep in step.
 * Since this file has imports, the block extends that module's types instead of declaring a new
 * module, and it leaves no code behind at run time.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
