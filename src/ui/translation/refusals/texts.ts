/*
 * Registers the English for the sentences with which the service refuses a request, as soon as the
 * module is imported, and adds its keys to the type of known texts. The service sends finished
 * sentences, so a key has to equal what it writes, with a placeholder wherever a value is filled
 * in: "Tunggu 12 detik lagi" is found through `{{seconds}}`. Limits without a placeholder, such as
 * the 14 days of a username, are part of the sentence; if the service words one differently, its
 * key here must change as well. The Indonesian places are empty, because those readers see the
 * sentence as it was sent.
 */
import { defineTexts } from '../defineTexts'

/** Why the service refuses, in its own words. */
const texts = defineTexts({
  'Kamu tidak punya izin untuk melakukan ini.': ['', 'You don’t have permission to do this.'],
  'Sesi kamu sudah berakhir. Silakan masuk lagi.': ['', 'Your session has ended. Please sign in again.'],
  'Isian "{{field}}" tidak sah.': ['', '“{{field}}” isn’t filled in correctly.'],
  'Isi permintaan tidak bisa dibaca.': ['', 'The request can’t be read.'],
  'Kiriman ini terlalu besar.': ['', 'This is too large to send.'],
  'Tempat di sini sudah penuh. Hapus dulu yang tidak dipakai lagi.': [
    '',
    'There is no room left here. First delete what is no longer needed.',
  ],
  'Alamat ini tidak ada.': ['', 'This address doesn’t exist.'],
  'Data ini sudah tidak ada.': ['', 'This no longer exists.'],
  'Id ini sudah dipakai.': ['', 'This id is taken.'],
  'Layanan ini hanya menjawab di localhost.': ['', 'This service only answers on localhost.'],
  'Terjadi kesalahan di server.': ['', 'Something went wrong on the server.'],

  // Signing in, the account
  'Akun pengembangan ini tidak dikenal.': ['', 'This development account is unknown.'],
  'Alamat email saja tidak cukup untuk masuk. Gunakan penyedia identitas.': [
    '',
    'An email address alone is not enough to sign in. Use an identity provider.',
  ],
  'Cara masuk ini tidak tersedia di sini.': ['', 'This way to sign in isn’t available here.'],
  'Kode masuk ini sudah tidak berlaku. Silakan masuk lagi.': ['', 'This sign-in code is no longer valid. Please sign in again.'],
  'Alamat email ini sudah dipakai.': ['', 'This email address is taken.'],
  'Alamat email ini tidak sah.': ['', 'This email address isn’t valid.'],
  'Nama pengguna ini sudah dipakai.': ['', 'This username is taken.'],
  'Nama pengguna hanya bisa diganti sekali dalam 14 hari.': ['', 'A username can be changed only once in 14 days.'],
  'Nama pengguna terdiri dari 3 sampai 32 huruf kecil, angka, atau garis bawah.': [
    '',
    'A username has 3 to 32 lowercase letters, digits or underscores.',
  ],
  'Kata sandi ini salah.': ['', 'This password is wrong.'],
  'Kata sandi terdiri dari sedikitnya 6 karakter.': ['', 'A password has at least 6 characters.'],
  'Kode ini salah. Periksa jam di perangkatmu.': ['', 'This code is wrong. Check the clock of your device.'],
  'Verifikasi dua langkah belum aktif.': ['', 'Two-step verification isn’t on yet.'],
  'Nomor telepon ini tidak sah.': ['', 'This phone number isn’t valid.'],
  'Warna banner ini tidak sah. Tulis seperti #5c4d44.': ['', 'This banner color isn’t valid. Write it like #5c4d44.'],

  // People
  'Orang ini tidak ditemukan.': ['', 'This person can’t be found.'],
  'Tidak ada orang dengan nama itu.': ['', 'Nobody has this name.'],
  'Tidak ada orang dengan nama atau kode itu.': ['', 'Nobody has this name or code.'],
  'Kalian sudah berteman.': ['', 'You are friends already.'],
  'Permintaan pertemananmu sudah terkirim.': ['', 'Your friend request has been sent already.'],
  'Permintaan pertemanan ini sudah tidak ada.': ['', 'This friend request no longer exists.'],
  'Orang ini membatasi siapa yang bisa menghubunginya.': ['', 'This person limits who can contact them.'],
  'Kamu tidak bisa memblokir dirimu sendiri.': ['', 'You can’t block yourself.'],
  'Salah satu orang ini sudah ada di terlalu banyak grup.': ['', 'One of these people is in too many groups already.'],

  'Akun ini sudah dihapus.': ['', 'This account has been deleted.'],

  // Messages
  'Pesan ini kosong.': ['', 'This message is empty.'],
  'Pesan ini diblokir karena memuat "{{word}}".': ['', 'This message was blocked because it contains “{{word}}”.'],
  'Mode lambat aktif. Tunggu {{seconds}} detik lagi.': ['', 'Slow mode is on. Wait another {{seconds}} s.'],
  'Pesan ini terlalu panjang.': ['', 'This message is too long.'],
  'Pesan itu sudah dijawab.': ['', 'That message has been answered already.'],
  'Forum dan papan tidak menampilkan pesan. Pilih channel lain.': ['', 'Forums and boards show no messages. Choose another channel.'],
  'Hanya pesan yang kamu tulis di sana yang bisa diberitahukan.': ['', 'Only messages that you wrote there can be announced.'],
  'Reaksi hanya bisa berupa emoji.': ['', 'A reaction can only be an emoji.'],
  'Reaksi di pesan ini sudah penuh.': ['', 'This message can’t take more reactions.'],
  'Pesan ini sudah dihapus.': ['', 'This message has been deleted.'],
  'Pesan ini sudah tidak ada.': ['', 'This message no longer exists.'],
  'Permintaan pesan ini sudah tidak ada.': ['', 'This message request no longer exists.'],
  'Utas ini sudah tidak ada.': ['', 'This thread no longer exists.'],
  'Notifikasi ini sudah tidak ada.': ['', 'This notification no longer exists.'],
  'Ini sudah dihapus.': ['', 'This has been deleted.'],
  'Berkas ini tidak bisa dibaca.': ['', 'This file can’t be read.'],
  'Kamu tidak lagi berada di colony ini.': ['', 'You are no longer in this colony.'],
  'Berkas ini tidak tersimpan lagi di perangkat ini.': ['', 'This file is no longer on this device.'],
  'Berkas ini tidak ditemukan.': ['', 'This file can’t be found.'],
  'Berkas ini sudah tidak tersimpan. Silakan lampirkan lagi.': ['', 'This file is no longer there. Please attach it again.'],
  'Pesan ini tidak punya polling.': ['', 'This message has no poll.'],
  'Polling ini hanya menerima satu jawaban.': ['', 'This poll takes only one answer.'],
  'Polling ini sudah ditutup.': ['', 'This poll is closed.'],
  'Jawaban ini tidak ada di polling.': ['', 'The poll doesn’t have this answer.'],

  // Channels and conversations
  'Colony tidak ditemukan.': ['', 'This colony can’t be found.'],
  'Channel ini tidak ditemukan.': ['', 'This channel can’t be found.'],
  'Channel ini bukan milik colony ini.': ['', 'This channel doesn’t belong to this colony.'],
  'Kategori ini sudah ada.': ['', 'This category exists already.'],
  'Percakapan ini sudah tidak ada.': ['', 'This conversation no longer exists.'],
  'Id percakapan ini sudah dipakai.': ['', 'This conversation’s id is taken.'],
  'Percakapan grup ini sudah ada.': ['', 'This group conversation exists already.'],
  'Percakapan grup ini tidak punya id yang sah.': ['', 'This group conversation has no valid id.'],
  'Hanya pemilik grup yang bisa mengeluarkan orang lain.': ['', 'Only the owner of a group can remove others.'],
  'Salah satu orang ini membatasi siapa yang bisa menghubunginya.': ['', 'One of these people limits who can contact them.'],
  'Stage ini sudah dimulai.': ['', 'This stage has begun already.'],
  'Hanya yang boleh berbicara di sini yang bisa memulai panggung.': ['', 'Only those who may speak here can start a stage.'],
  'Hanya pemilik grup yang bisa menghapusnya.': ['', 'Only the owner of a group can delete it.'],
  'Jadwal ini sudah tidak ada.': ['', 'This event no longer exists.'],
  'Tugas ini sudah tidak ada.': ['', 'This task no longer exists.'],

  // Joining a colony
  'Undangan ini tidak dikenal.': ['', 'This invite is unknown.'],
  'Undangan ini sudah tidak berlaku.': ['', 'This invite is no longer valid.'],
  'Setujui dulu aturan colony ini.': ['', 'Agree to this colony’s rules first.'],
  'Kamu diblokir dari colony ini.': ['', 'You are banned from this colony.'],
  'Orang ini diblokir dari colony ini.': ['', 'This person is banned from this colony.'],
  'Colony ini sedang tidak menerima anggota baru.': ['', 'This colony takes no new members at the moment.'],
  'Colony ini hanya bisa dimasuki dengan undangan.': ['', 'This colony can only be joined with an invite.'],
  'Colony ini hanya menerima alamat email dari domainnya yang sudah terbukti.': [
    '',
    'This colony only takes email addresses of its own verified domains.',
  ],
  'Permintaan bergabung sudah dikirim. Tunggu persetujuan pengurus colony ini.': [
    '',
    'Your request to join has been sent. Wait until this colony’s managers approve it.',
  ],
  'Permintaan bergabung ini sudah diputuskan.': ['', 'This request to join has been decided already.'],
  'Permintaan bergabung ini sudah tidak ada.': ['', 'This request to join no longer exists.'],
  'Pesan langsung antaranggota colony ini sedang dijeda.': ['', 'Direct messages between this colony’s members are paused.'],

  // Looking after a colony
  'Hanya pemilik yang bisa menghapus colony ini.': ['', 'Only the owner can delete this colony.'],
  'Pemilik tidak bisa keluar. Serahkan dulu colony ini kepada orang lain.': [
    '',
    'The owner can’t leave. Hand this colony over to somebody else first.',
  ],
  'Satu orang bisa memiliki paling banyak 100 colony publik.': ['', 'One person can own at most 100 public colonies.'],
  'Orang ini bukan anggota colony ini.': ['', 'This person isn’t a member of this colony.'],
  'Orang ini setingkat denganmu atau lebih tinggi.': ['', 'This person ranks as high as you or higher.'],
  'Peran ini sudah tidak ada.': ['', 'This role no longer exists.'],
  'Peran ini tidak ada di colony ini.': ['', 'This colony doesn’t have this role.'],
  'Nama peran ini sudah dipakai.': ['', 'Another role has this name.'],
  'Nama ini milik peran bawaan. Pilih nama lain.': ['', 'This name belongs to a built-in role. Choose another one.'],
  'Aturan izin ini tidak sah.': ['', 'This permission rule isn’t valid.'],
  'Kamu tidak bisa memberi izin yang tidak kamu punya.': ['', 'You can’t grant permissions that you don’t have.'],
  'Kamu tidak bisa mengatur izin yang tidak kamu punya.': ['', 'You can’t change permissions that you don’t have.'],
  'Colony ini belum punya tag.': ['', 'This colony has no tag yet.'],
  'Template ini tidak dikenal.': ['', 'This template is unknown.'],
  'Kode template ini sudah dipakai colony lain.': ['', 'Another colony uses this template code already.'],
  'Token verifikasi belum ditemukan di catatan TXT {{domain}}.': ['', 'The verification token isn’t in the TXT records of {{domain}} yet.'],

  // Apps and quests
  'Aplikasi ini tidak ada.': ['', 'This app doesn’t exist.'],
  'Aplikasi ini tidak aktif di channel ini.': ['', 'This app isn’t active in this channel.'],
  'Aplikasi ini sudah menjawab pesan itu.': ['', 'This app has answered that message already.'],
  'Webhook ini sudah tidak ada.': ['', 'This webhook no longer exists.'],
  'Alamat webhook ini tidak berlaku.': ['', 'This webhook address isn’t valid.'],
  'Quest ini sudah berakhir.': ['', 'This quest has ended.'],
  'Quest ini sudah tidak ada.': ['', 'This quest no longer exists.'],
  'Id quest ini sudah dipakai.': ['', 'This quest’s id is taken.'],
  'Langkah ini sudah lewat atau belum waktunya.': ['', 'This step has passed, or its time hasn’t come.'],
})

/**
 * Adds each sentence above as a member of the `Texts` interface, by merging with the module that
 * declares it. This works because `defineTexts` gives back the exact type of its argument: if the
 * table were annotated as `Rows`, its keys would widen to `string` and any text would count as
 * known. It concerns types only and leaves nothing in the running code, so it doesn't matter here
 * that a build takes rows out of the table. New rows join by themselves.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
