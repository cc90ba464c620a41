/*
 * Defines the wording of the channel settings in Indonesian and English and passes on the
 * useTranslation hook from the level above. Components here import the hook through this module,
 * which makes sure the definitions have run before they render; importing it from the level above
 * directly would not load them. The keys of the table also become part of a shared type, so one
 * list serves both the wording and the type check.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/**
 * The key is the text as it is written in the code, in either language. The first slot holds the
 * Indonesian wording and the second the English one: "Invite" has ["Undang"], while "Netral"
 * leaves the first slot empty and has "Neutral" in the second. A key must match the text given to
 * t letter by letter, so rewording one means changing its callers too. Names in double braces have
 * to stay as they are in every wording, since callers pass values under them, as the list of roles
 * does with count. Two keys may share a wording, like "Expired" and "Expires".
 */
const texts = defineTexts({
  '1 day': ['1 hari'],
  '7 days': ['7 hari'],
  'Text channels': ['Channel teks'],
  'Voice channels': ['Saluran suara'],
  'Forum channels': ['Channel forum'],
  'Kanban boards': ['Papan kanban'],
  'Announcement channels': ['Channel pengumuman'],
  'Stage channels': ['Channel stage'],
  'Add Role or Member': ['Tambah peran atau anggota'],
  'Advanced permissions': ['Izin lanjutan'],
  'Age-Restricted Channel': ['Channel Berbatas Usia'],
  'Alamat webhook ini ikut berubah. Salin yang baru: yang lama tidak berlaku lagi.': [
    '',
    'This webhook’s address has changed, too. Copy the new one: the old one no longer works.',
  ],
  'Announcement Channel': ['Channel Pengumuman'],
  'Bagaimana Cara Kerja Izin Channel?': ['', 'How do channel permissions work?'],
  'Belum ada webhook untuk saluran ini': ['', 'No webhooks for this channel yet'],
  Bitrate: ['Laju bit'],
  'Dengan channel pengumuman, profil colony terlihat juga oleh orang di luar anggotanya. Privasi profil diatur di Pengaturan Colony > Profil.':
    [
      '',
      'By creating an announcement channel, your colony profile will be visible to others outside your colony members. You can control Profile privacy in Colony Settings > Profile.',
    ],
  'By making a channel private, only select members and roles will be able to view this channel.': [
    'Hanya anggota dan peran terpilih yang dapat melihat channel ini.',
  ],
  'Cari peran atau anggota': ['', 'Search roles and members'],
  Category: ['Kategori'],
  'Channel Name': ['Nama Channel'],
  'Channel Permissions': ['Izin Channel'],
  'Channel Topic': ['Topik Channel'],
  'Channel content is always visible.': ['Isi channel selalu terlihat.'],
  Channel: [],
  'Colony ini belum punya peran sendiri.': ['', 'This colony has no roles of its own yet.'],
  'Content Visibility': ['Keterlihatan Isi'],
  'Copy Webhook URL': ['Salin URL Webhook'],
  'Created on {{date}}': ['Dibuat pada {{date}}'],
  'Lengkapi colony dengan integrasi. Kelola webhook dan channel yang diikuti, yang mengirim pesan ke channel ini.': [
    '',
    'Customize your colony with integrations. Manage webhooks and followed channels that post into this channel.',
  ],
  'Delete Webhook': ['Hapus Webhook'],
  'Edit invite link.': ['Ubah tautan undangan.'],
  Expired: ['Berakhir'],
  Expires: ['Berakhir'],
  'Gagal menyimpan pengaturan channel.': ['', 'The channel settings weren’t saved.'],
  'Generate a New Link': ['Buat Tautan Baru'],
  'Hapus Izin Kustom': ['', 'Remove custom permissions'],
  'Hapus Overwrite': ['', 'Remove overwrite'],
  "Here's a list of all active invite links. You can revoke any one or": [
    'Ini semua tautan undangan yang aktif. Setiap tautan bisa dibatalkan, atau',
  ],
  'Hide After Inactivity': ['Sembunyikan Setelah Tidak Aktif'],
  'Invite Code': ['Kode Undangan'],
  Inviter: ['Pengundang'],
  'Undang teman ke colony {{name}}': ['', "Invite friends to {{name}}'s colony"],
  Invite: ['Undang'],
  Sent: ['Terkirim'],
  'Invites Paused ({{duration}})': ['Undangan Dijeda ({{duration}})'],
  'Izin di channel ini dihitung menurut urutan berikut:': ['', 'Permissions in this channel are worked out in this order:'],
  'Izin kustom gagal dihapus.': ['', 'The custom permissions weren’t removed.'],
  'Izin pada tingkat anggota memiliki prioritas tertinggi, diikuti oleh peran kustom, dan terakhir @everyone.': [
    '',
    'A member’s own permissions come first, then those of their role, and @everyone last.',
  ],
  'Izin untuk {{name}} gagal disimpan.': ['', 'The permissions of {{name}} weren’t saved.'],
  'Izinkan (Allow / ✓)': ['', 'Allow (✓)'],
  Izinkan: ['', 'Allow'],
  'Kelompokkan saluran ini ke dalam kategori tertentu agar susunan colony lebih teratur.': [
    '',
    'Put this channel into a category to keep the colony tidy.',
  ],
  'Klik tombol "Webhook Baru" di atas untuk membuat integrasi webhook otomatis pertama Anda.': [
    '',
    'Press "New Webhook" above to make the first one.',
  ],
  'Kualitas suara, dari 8 kbps sampai 96 kbps. Nilai yang lebih tinggi terdengar lebih jernih dan memakai lebih banyak data.': [
    '',
    'Sound quality, from 8 kbps to 96 kbps. Higher values sound clearer and use more data.',
  ],
  'Let everyone know how to use this channel!': ['Beri tahu semua orang cara memakai channel ini!'],
  'Mark this channel as containing spoilers, so that plot twists, heavy topics, or other sensitive discussions are hidden until users choose to view.':
    [
      'Tandai channel ini berisi spoiler, agar kejutan cerita, topik berat, dan obrolan sensitif lain tersembunyi sampai orang memilih melihatnya.',
    ],
  'Membatasi jumlah pengguna yang dapat terhubung ke saluran suara ini secara bersamaan. Pengguna dengan hak Administrator dapat melewati batas ini.':
    ['', 'How many people can be connected to this voice channel at once. Administrators can exceed this limit.'],
  'Memberikan izin langsung di channel ini, mengabaikan batasan colony umum.': [
    '',
    'Grants the permission in this channel, whatever holds in the whole colony.',
  ],
  'Members will be restricted to sending one message and creating one thread per this interval, unless they have the Bypass Slowmode permission.':
    ['Anggota hanya bisa mengirim satu pesan dan membuat satu utas dalam selang waktu ini, kecuali punya izin Lewati Mode Lambat.'],
  'Mengatur izin untuk': ['', 'Permissions for'],
  'Mengikuti izin colony bawaan yang dimiliki peran tersebut.': ['', 'Follows what the role may do in the whole colony.'],
  'Minimum Size: 128x128': ['Ukuran minimal: 128x128'],
  'Nama channel tidak boleh kosong.': ['', 'A channel needs a name.'],
  'Need help with permissions?': ['Butuh bantuan soal izin?'],
  'Netral (Inherit / /)': ['', 'Neutral (/)'],
  Netral: ['', 'Neutral'],
  'New Webhook': ['Webhook Baru'],
  'New threads will not show in the channel list after being inactive for the specified duration.': [
    'Utas baru tidak lagi tampil di daftar channel setelah tidak aktif selama waktu ini.',
  ],
  'No Category': ['Tanpa Kategori'],
  'Atau, kirim tautan undangan colony kepada teman': ['', 'Or, send a colony invite link to a friend'],
  'Peran Colony': ['', 'Colony roles'],
  'Pilih peran atau anggota untuk membuat hak akses khusus di channel ini.': [
    '',
    'Choose a role or member to give them permissions of their own in this channel.',
  ],
  'Posting to #{{name}}': ['Mengirim ke #{{name}}'],
  'Roles/Members': ['Peran/Anggota'],
  'Search for friends': ['Cari teman'],
  'Secara eksplisit menolak hak akses bagi peran atau anggota ini di channel ini.': [
    '',
    'Refuses the permission to this role or member in this channel.',
  ],
  Slowmode: ['Mode Lambat'],
  'Spoiler Channel': ['Channel Spoiler'],
  'Tambahkan Peran atau Anggota': ['', 'Add a role or member'],
  'Tanpa Kategori (Root)': ['', 'No category'],

  'Tidak Terbatas': ['', 'No limit'],
  'Tidak ada peran atau anggota yang cocok.': ['', 'No role or member matches.'],
  'Tidak ada teman atau anggota ditemukan.': ['', 'Nobody found.'],
  Tindakan: ['', 'Actions'],
  'Tolak (Deny / ✕)': ['', 'Deny (✕)'],
  'Ubah Avatar Webhook': ['', 'Change the webhook’s avatar'],
  'Ubah format interaksi saluran sesuai kebutuhan diskusi colony.': ['', 'What people do in this channel.'],
  'Undangan untuk {{name}} gagal dikirim.': ['', 'The invitation for {{name}} wasn’t sent.'],
  'Use permissions to customize who can do what in this channel.': ['Atur siapa boleh melakukan apa di channel ini.'],
  'User Limit': ['Batas Pengguna'],
  'Orang bisa mengikuti channel ini dari colony mereka sendiri. Kiriman yang diterbitkan di sini akan tampil di colony itu.': [
    '',
    'Users can follow this channel in their own colonies. Posts you "Publish" from this channel will appear in those colonies.',
  ],
  'Users will need to confirm they are of over the legal age to view in the content in this channel. Age-restricted channels are exempt from the explicit content filter.':
    ['Orang harus menyatakan sudah cukup umur untuk melihat isi channel ini. Saringan konten eksplisit tidak berlaku di sini.'],
  Uses: ['Dipakai'],
  'Webhook gagal disimpan.': ['', 'The webhook wasn’t saved.'],
  'Webhook mengirim pesan dari aplikasi dan situs lain ke obrolan ini dengan cara yang sederhana.': [
    '',
    'Webhooks are a simple way to post messages from other apps and websites into this chat.',
  ],
  'Your invite link expires {{time}}.': ['Tautan undangan ini berakhir {{time}}.'],
  'Your invite link never expires.': ['Tautan undangan ini tidak pernah berakhir.'],
  'create one.': ['buat yang baru.'],
  '{{count}} Pengguna': ['', '{{count}} user{{s}}'],
  '{{count}} izin': ['', '{{count}} permission{{s}}'],
})

/**
 * Adds to the existing Texts interface by declaration merging, and doesn't replace what other
 * modules have put there. This works because the file has imports and exports of its own; in a
 * plain script the same block would declare a new module instead. It is a matter of types only and
 * leaves nothing behind at run time.
 */
declare module '@/core/KnownText' {
  // The keys are taken from the table itself, so a new entry above is known here without a second
  // list, and a deleted or renamed one disappears from the type as well. The body stays empty
  // because the members all come from the Record. An interface can extend it only while the keys
  // are known one by one, so the table must keep its literal keys and not be widened to plain
  // strings.
  interface Texts extends Record<keyof typeof texts, string> {}
}
