/*
 * Holds the wordings of the administration pages and registers them when the module is first
 * loaded. Each source text is a key, and its array gives the translations by position. The keys
 * also feed the `Texts` interface at the end, which ties the wordings to the types used for labels
 * elsewhere. `useTranslation` is passed on from here so that a component that takes the hook from
 * this module has these texts loaded as well; modules that need no hook import it for that effect
 * alone.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '@/ui/texts'

/**
 * The first place in an array is for Indonesian, the second for English, which is filled where the
 * key itself is Indonesian. The place decides the language, so the first one can't be left out
 * when only English is given. Keys must match the text in the code to the letter. Names in double
 * braces are filled in by the caller: `revoke` passes `code`, so each wording of that message
 * needs {{code}}. Wordings are searched too: 'kirim pesan suara' finds SEND_VOICE_MESSAGES through
 * its Indonesian name. That permission's description quotes the label 'Lampirkan Berkas', so the
 * two change together.
 */
const texts = defineTexts({
  Moderator: [],
  Owner: ['Pemilik'],

  // What may be done in a channel
  'General Channel Permissions': ['Izin Umum Channel'],
  'Membership Permissions': ['Izin Keanggotaan'],
  'Text Channel Permissions': ['Izin Channel Teks'],
  'Voice Channel Permissions': ['Izin Saluran Suara'],
  'Apps Permissions': ['Izin Aplikasi'],
  'View Channel': ['Lihat Channel'],
  'Allows members to view this channel by default. Disabling this for @everyone will make this channel private.': [
    'Anggota bisa melihat channel ini. Jika @everyone ditolak, channel ini menjadi privat.',
  ],
  'Manage Channel': ['Kelola Channel'],
  "Allows members to change this channel's name, description, and text settings. They can also delete the channel.": [
    'Anggota bisa mengubah nama, deskripsi, dan pengaturan channel ini, juga menghapusnya.',
  ],
  'Manage Permissions': ['Kelola Izin'],
  "Allows members to change this channel's permissions.": ['Anggota bisa mengubah izin channel ini.'],
  'Manage Webhooks': ['Kelola Webhook'],
  'Allows members to create, edit, or delete webhooks in this channel, which can post messages from other apps or sites.': [
    'Anggota bisa membuat, mengubah, atau menghapus webhook di channel ini, yang mengirim pesan dari aplikasi atau situs lain.',
  ],
  'Create Invite': ['Buat Undangan'],
  'Anggota bisa mengundang orang baru ke colony ini lewat tautan langsung ke channel ini.': [
    '',
    'Allows members to invite new people to this colony via a direct invite link to this channel.',
  ],
  'Send Messages': ['Kirim Pesan'],
  'Allows members to send messages in this channel.': ['Anggota bisa mengirim pesan di channel ini.'],
  'Send Messages in Threads': ['Kirim Pesan di Utas'],
  'Allow members to send messages in threads under this channel.': ['Anggota bisa mengirim pesan di utas channel ini.'],
  'Create Public Threads': ['Buat Utas Publik'],
  'Allow members to create threads that everyone in this channel can view.': [
    'Anggota bisa membuat utas yang terlihat oleh semua orang di channel ini.',
  ],
  'Create Private Threads': ['Buat Utas Privat'],
  'Allow members to create invite only threads in this channel.': ['Anggota bisa membuat utas khusus undangan di channel ini.'],
  'Embed Links': ['Sematkan Tautan'],
  'Allows links that members share to show embedded content in this channel.': [
    'Tautan yang dibagikan anggota menampilkan isinya di channel ini.',
  ],
  'Attach Files': ['Lampirkan Berkas'],
  'Allows members to upload files or media in this channel.': ['Anggota bisa mengunggah berkas atau media di channel ini.'],
  'Add Reactions': ['Tambah Reaksi'],
  'Allows members to add new emoji reactions to a message in this channel.': [
    'Anggota bisa menambahkan reaksi emoji baru pada pesan di channel ini.',
  ],
  'Use External Emoji': ['Pakai Emoji dari Luar'],
  'Anggota bisa memakai emoji dari colony lain di channel ini.': ['', 'Allows members to use emoji from other colonies in this channel.'],
  'Use External Stickers': ['Pakai Stiker dari Luar'],
  'Anggota bisa memakai stiker dari colony lain di channel ini.': [
    '',
    'Allows members to use stickers from other colonies in this channel.',
  ],
  'Mention @everyone, @here, and All Roles': ['Sebut @everyone, @here, dan Semua Peran'],
  'Allows members to use @everyone or @here (only online members) in this channel. They can also @mention all roles in this channel, even if the role\'s "Allow anyone to mention this role" permission is disabled.':
    [
      'Anggota bisa memakai @everyone atau @here (hanya yang sedang online) di channel ini. Mereka juga bisa menyebut semua peran, termasuk yang tidak bisa disebut siapa saja.',
    ],
  'Manage Messages': ['Kelola Pesan'],
  'Allows members to delete messages by other members in this channel.': ['Anggota bisa menghapus pesan anggota lain di channel ini.'],
  'Pin Messages': ['Sematkan Pesan'],
  'Allows members to pin or unpin any message in this channel.': ['Anggota bisa menyematkan atau melepas pesan mana pun di channel ini.'],
  'Bypass Slowmode': ['Lewati Mode Lambat'],
  'Allows members to send messages in this channel without being affected by slowmode.': [
    'Anggota bisa mengirim pesan di channel ini tanpa terkena mode lambat.',
  ],
  'Manage Threads': ['Kelola Utas'],
  'Allows members to rename, delete, close, and turn on slow mode for threads in this channel. They can also view private threads.': [
    'Anggota bisa mengganti nama, menghapus, menutup, dan menyalakan mode lambat utas di channel ini. Mereka juga bisa melihat utas privat.',
  ],
  'Read Message History': ['Baca Riwayat Pesan'],
  'Allows members to read previous messages sent in this channel. If this permission is disabled, members only see messages sent when they are online.':
    ['Anggota bisa membaca pesan sebelumnya di channel ini. Tanpa izin ini, mereka hanya melihat pesan yang dikirim saat mereka online.'],
  'Send Text-to-Speech Messages': ['Kirim Pesan yang Dibacakan'],
  'Allows members to send text-to-speech messages in this channel by starting a message with /tts. These messages can be heard by anyone focused on this channel.':
    [
      'Anggota bisa mengirim pesan yang dibacakan di channel ini dengan mengawalinya dengan /tts. Semua orang yang sedang membuka channel ini bisa mendengarnya.',
    ],
  'Send Voice Messages': ['Kirim Pesan Suara'],
  'Allows members to send voice messages in this channel. Requires the "Attach Files" permission as well.': [
    'Anggota bisa mengirim pesan suara di channel ini. Perlu juga izin "Lampirkan Berkas".',
  ],
  'Create Polls': ['Buat Jajak Pendapat'],
  'Allows members to create polls in this channel.': ['Anggota bisa membuat jajak pendapat di channel ini.'],
  Connect: ['Terhubung'],
  'Allows members to join this voice channel and hear others.': ['Anggota bisa bergabung ke saluran suara ini dan mendengar yang lain.'],
  Speak: ['Berbicara'],
  'Allows members to speak in this voice channel.': ['Anggota bisa berbicara di saluran suara ini.'],
  'Allows members to share their video or screen in this voice channel.': [
    'Anggota bisa membagikan video atau layar mereka di saluran suara ini.',
  ],
  'Use Voice Activity': ['Pakai Aktivitas Suara'],
  'Allows members to speak without using Push-to-Talk.': ['Anggota bisa berbicara tanpa menekan tombol bicara.'],
  'Priority Speaker': ['Pembicara Prioritas'],
  'Allows members to be heard more easily in this voice channel when speaking.': [
    'Suara anggota terdengar lebih jelas saat mereka berbicara di saluran suara ini.',
  ],
  'Mute Members': ['Bisukan Anggota'],
  'Allows members to mute other members in this voice channel.': ['Anggota bisa membisukan anggota lain di saluran suara ini.'],
  'Anggota bisa menjadi moderator panggung ini.': ['', 'Allows members to moderate this stage.'],
  'Deafen Members': ['Matikan Pendengaran Anggota'],
  'Allows members to deafen other members in this voice channel.': [
    'Anggota bisa mematikan pendengaran anggota lain di saluran suara ini.',
  ],
  'Move Members': ['Pindahkan Anggota'],
  'Allows members to move other members between voice channels.': ['Anggota bisa memindahkan anggota lain antarsaluran suara.'],
  'Allows members to request to speak in this Stage channel.': ['Anggota bisa meminta untuk berbicara di stage ini.'],
  'Use Application Commands': ['Pakai Perintah Aplikasi'],
  'Allows members to use commands from applications in this channel, including slash commands and context menu commands.': [
    'Anggota bisa memakai perintah aplikasi di channel ini, termasuk perintah garis miring dan menu konteks.',
  ],
  'Use Activities': ['Pakai Aktivitas'],
  'Allows members to use Activities in this channel.': ['Anggota bisa memakai aktivitas di channel ini.'],
  'Use External Apps': ['Pakai Aplikasi dari Luar'],
  'Allows apps that members have added to their account to post messages in this channel. When disabled, the messages will be private.': [
    'Aplikasi yang ditambahkan anggota ke akunnya bisa mengirim pesan di channel ini. Tanpa izin ini, pesannya hanya terlihat oleh mereka.',
  ],
  'Search permissions': ['Cari izin'],

  // Invites
  'Tidak diketahui apakah undangan sedang dijeda.': ['', 'We can’t tell whether invites are paused.'],
  'Jeda undangan gagal disimpan.': ['', 'Pausing invites wasn’t saved.'],
  'Sampai {{time}} tidak ada orang baru yang bisa bergabung.': ['', 'Nobody new can join until {{time}}.'],
  'Berlaku sampai {{time}}': ['', 'Until {{time}}'],
  'Belum ada undangan': ['', 'No invites yet'],
  'Pause Invites': ['Jeda Undangan'],
  'No limit': ['Tanpa batas'],
  '1 use': ['1 kali'],
  '5 uses': ['5 kali'],
  '10 uses': ['10 kali'],
  '25 uses': ['25 kali'],
  '50 uses': ['50 kali'],
  '100 uses': ['100 kali'],
  '2 hours': ['2 jam'],
  '6 hours': ['6 jam'],
  '12 hours': ['12 jam'],
  'Lama jeda': ['', 'Pause for'],
  'Pause DMs': ['Jeda Pesan Langsung'],
  'Security Actions': ['Tindakan Keamanan'],
  'Untuk sementara anggota tidak bisa saling mengirim pesan langsung, kecuali teman. Moderator bisa menulis kepada mereka, tetapi tidak bisa dibalas.':
    ['', 'Members can’t write to each other directly for now, unless they are friends. Moderators can write to them, but get no answer.'],
  'Untuk sementara tidak ada anggota baru yang bisa bergabung lewat tautan undangan.': [
    '',
    'Temporarily stop new members from joining this colony via invite links.',
  ],

  // Emoji and stickers
  'Tambah Emoji Kustom ke Colony': ['', 'Add an emoji to the colony'],
  'Semua anggota {{name}} dapat memakainya.': ['', 'Everybody in {{name}} can use it.'],
  'Simpan Emoji': ['', 'Save emoji'],
  'Gagal menambahkan emoji colony': ['', 'The emoji wasn’t added'],
  'Nama Emoji': ['', 'Name'],
  'Kode Emoji': ['', 'Code'],
  'contoh: api_quorvane': ['', 'such as fire_quorvane'],
  'URL Gambar Emoji (atau Karakter Unicode)': ['', 'Address of a picture, or a character'],
  'https://... atau karakter 🚀': ['', 'https://... or a character 🚀'],
  'Pilih Cepat Simbol:': ['', 'Quick choice:'],
  'Tambah Stiker Kustom ke Colony': ['', 'Add a sticker to the colony'],
  'Semua anggota {{name}} dapat mengirimnya.': ['', 'Everybody in {{name}} can send it.'],
  'Simpan Stiker': ['', 'Save sticker'],
  'Gagal menambahkan stiker colony': ['', 'The sticker wasn’t added'],
  'Nama Stiker': ['', 'Name'],
  'contoh: Happy Bear Wave': ['', 'such as Happy Bear Wave'],
  'URL Gambar Stiker (PNG/WebP/GIF)': ['', 'Address of the picture (PNG, WebP, GIF)'],
  'https://... (URL gambar stiker transparan)': ['', 'https://... (a picture with a transparent ground)'],
  'Preview Stiker:': ['', 'Preview:'],

  // Webhooks
  Webhooks: ['Webhook'],
  '{{count}} webhook': ['', '{{count}} webhook{{s}}'],
  'Webhook gagal dibuat.': ['', 'The webhook wasn’t created.'],
  'Gagal menghapus webhook': ['', 'The webhook wasn’t deleted.'],
  'Integrasi Webhook Bot': ['', 'Bot webhook for'],
  'Hubungkan automasi Flow Builder atau bot eksternal ke saluran Quorvane Chat ini.': [
    '',
    'Connect a Flow Builder automation or an outside bot to this Quorvane Chat channel.',
  ],
  'Pilih Saluran Target Webhook': ['', 'Target channel'],
  'Pilih Saluran': ['', 'Choose a channel'],
  'URL Webhook Masuk': ['', 'Incoming webhook URL'],
  'Salin URL': ['', 'Copy URL'],
  'Tempel URL ini pada field Webhook URL di Flow Builder atau piece Quorvane Chat.': [
    '',
    'Paste this URL into the Webhook URL field of Flow Builder or of the Quorvane Chat piece.',
  ],
  'ID Saluran (Channel ID)': ['', 'Channel ID'],
  'ID Colony (Hub ID)': ['', 'Colony ID (hub ID)'],
  'ID Colony Saat Ini (Hub ID)': ['', 'ID of this colony (hub ID)'],
  'Uji Coba Pengiriman Bot': ['', 'Try it out'],
  'Kirim pesan simulasi bot langsung ke saluran': ['', 'Send a test message from a bot to'],
  'untuk memastikan webhook terhubung.': ['', 'to see that the webhook is connected.'],
  'Kirim Pesan Tes': ['', 'Send a test message'],
  'Mengirim...': ['', 'Sending...'],
  'Pesan tes bot berhasil dikirim ke #{{name}} 🚀': ['', 'The test message has reached #{{name}} 🚀'],
  'Gagal mengirim pesan tes webhook': ['', 'The test message wasn’t sent'],
  'Belum Ada Saluran di Colony Ini': ['', 'This colony has no channels yet'],
  'Webhook memerlukan channel target untuk menerima pesan. Buat saluran pertama Anda terlebih dahulu.': [
    '',
    'A webhook needs a channel to post into. Create the first one.',
  ],
  'Buat Saluran Pertama': ['', 'Create the first channel'],
  'Anda dapat menentukan nama dan avatar khusus untuk setiap webhook bot.': ['', 'Each webhook can have a name and an avatar of its own.'],
  'Batalkan Undangan (Revoke)': ['', 'Revoke invite'],
  'Create Webhook': ['Buat Webhook'],
  'Expire After': ['Berakhir Setelah'],
  'Hubungkan bot': ['', 'Connect a bot'],
  'Kustomisasi Tampilan': ['', 'Its own look'],
  'Learn more about managing integrations.': ['Pelajari cara mengelola integrasi.'],
  'Max Number of Uses': ['Batas Pemakaian'],
  Mengerti: ['', 'Got it'],
  'Salin Tautan Undangan': ['', 'Copy invite link'],
  'Setiap webhook memiliki endpoint HTTP POST unik dengan token aman.': [
    '',
    'Each webhook has an HTTP POST address of its own, with a secure token.',
  ],
  'Tautan undangan gagal dibuat.': ['', 'The invite link wasn’t made.'],
  'Tentang Integrasi & Webhook': ['', 'About integrations and webhooks'],
  'Tidak ada izin yang cocok dengan': ['', 'No permission matches'],
  'URL Webhook Khusus': ['', 'An address of its own'],
  'Undangan {{code}} gagal dibatalkan.': ['', 'The invite {{code}} wasn’t revoked.'],
  'Webhook adalah cara paling sederhana dan cepat untuk menghubungkan sistem otomasi dari luar, seperti penyimpanan kode, layanan otomasi, atau bot buatan sendiri. Pesannya tampil rapi di channel tanpa perlu bot penuh.':
    [
      '',
      'A webhook is the simplest and quickest way to connect outside systems: code hosting, automation services, home-made bots. Their messages look neat in a channel without a full bot.',
    ],
})

/**
 * Declaration merging adds every key above to the shared `Texts` interface, so the type grows with
 * the list and needs no second one kept by hand. The constant is read here for its type alone.
 * This relies on `defineTexts` keeping the keys as literal types: if they widened to `string`, the
 * interface would accept any text and a misspelt one would pass. Removing an entry can therefore
 * show up as a type error in a module that uses its key, such as the invite limits or the
 * permission lists.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
