import type { Rows } from './rows'

/** Words that many screens share, and those of the interface kit. */
export const kit: Rows = {
  // The language's own code, for dates and numbers.
  id: ['', 'en'],

  Batal: ['', 'Cancel'],
  Simpan: ['', 'Save'],
  Tutup: ['', 'Close'],
  Hapus: ['', 'Delete'],
  Konfirmasi: ['', 'Confirm'],
  Kembali: ['', 'Back'],
  Lanjut: ['', 'Continue'],
  Ubah: ['', 'Edit'],
  Cari: ['', 'Search'],
  'Cari...': ['', 'Search...'],
  'Pilih opsi...': ['', 'Choose an option...'],
  'Buka Menu Sidebar': ['', 'Open the sidebar'],
  Salin: ['', 'Copy'],
  Kirim: ['', 'Send'],
  Pengaturan: ['', 'Settings'],
  'Navigasi Channel & Hub': ['', 'Channel & hub navigation'],
  'Anggota Colony': ['', 'Colony members'],
  'Hapus pencarian': ['', 'Clear search'],
  'Hapus teks': ['', 'Clear text'],
  'Tutup (ESC)': ['', 'Close (ESC)'],
  'Tutup Sidebar': ['', 'Close the sidebar'],
  'Buka submenu': ['', 'Open submenu'],
  'Tutup submenu': ['', 'Close submenu'],
  'Dialog description': ['Isi dialog'],
  Sheet: ['Panel', 'Panel'],
  'Sheet description': ['Isi panel', 'Panel description'],
  'Hasil Pencarian': ['', 'Results'],
  Stickers: ['Stiker'],
  '1 hour': ['1 jam'],
  Tambah: ['', 'Add'],
  Filters: ['Filter'],
  'Hide Filters': ['Sembunyikan Filter'],
  '{{count}} of {{total}} enabled': ['{{count}} dari {{total}} aktif'],
  'Are you sure you want to delete {{name}}? This action cannot be undone.': [
    'Apakah Anda yakin ingin menghapus {{name}}? Tindakan ini tidak dapat dibatalkan.',
  ],
}
