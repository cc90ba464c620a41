/**
 * Holds questions with their Markdown answers, which furnishNadia stores as assistant sessions of
 * two messages each. Both messages get the same time, daysAgo times 24 hours before the start, and
 * a chat without isPinned is stored as not pinned. The figures within an answer depend on each
 * other: 1,400,000 + 560,000 + 1,050,000 + 2,380,000 makes 5,390,000, which is 385,000 for each of
 * 14 people, so none of them can change alone. In the same way 19 nights at 45,000 cost 855,000,
 * just more than the 850,000 for a new tent.
 */
type Chat = { title: string; isPinned?: true; daysAgo: number; ask: string; answer: string }

/** What Nadia has asked the assistant, the oldest first. */
export const assistantChats: Chat[] = [
  {
    title: 'Jadwal latihan lari',
    daysAgo: 12,
    ask: 'Buatkan jadwal latihan lari tiga minggu untuk pemula yang mau naik Merbabu.',
    answer:
      '**Tiga kali seminggu sudah cukup.**\n\n| Minggu | Selasa | Kamis | Minggu |\n|---|---|---|---|\n| 1 | Jalan cepat 30 menit | Lari 2 km | Naik tangga 15 menit |\n| 2 | Lari 3 km | Naik tangga 20 menit | Jalan 8 km |\n| 3 | Lari 4 km | Istirahat | Jalan 10 km dengan tas |\n\nTiga hari terakhir sebelum berangkat, cukup jalan santai.',
  },
  {
    title: 'Bandingkan harga tenda',
    daysAgo: 9,
    ask: 'Lebih murah sewa tenda Rp 45.000 semalam atau beli seharga Rp 850.000?',
    answer:
      'Beli baru lebih murah setelah **19 malam**. Kalau kamu naik dua kali setahun, dua malam setiap kali, itu hampir lima tahun. Sewa dulu saja.',
  },
  {
    title: 'Naskah undangan 17-an',
    daysAgo: 6,
    ask: 'Tulis undangan lomba 17-an untuk satu RT, singkat dan lucu.',
    answer:
      'Warga RT 04 yang tangguh,\n\nMinggu pukul 07.00 kita buktikan siapa yang paling cepat memakan kerupuk dan siapa yang hanya bicara. Lapangan sudah disapu, hadiah sudah dibungkus.\n\n**Wajib**: kaus merah. **Dilarang**: latihan diam-diam.',
  },
  {
    title: 'Daftar belanja dapur',
    isPinned: true,
    daysAgo: 2,
    ask: 'Daftar belanja nasi liwet untuk 14 orang, dua kali makan.',
    answer:
      '- Beras 3,5 kg\n- Santan 2 liter\n- Teri 400 g\n- Serai 10 batang, daun salam secukupnya\n- Cabai 1 kg (kata Sari, untuk Dimas)\n- Tempe 10 papan\n- Telur 28 butir\n\nBawa beras dan bumbu dari rumah, sisanya bisa dibeli di Selo.',
  },
  {
    title: 'Biaya Merbabu',
    isPinned: true,
    daysAgo: 1,
    ask: 'Hitung biaya Merbabu per orang untuk 14 orang.',
    answer:
      'Totalnya **Rp 5.390.000**, jadi **Rp 385.000 per orang**.\n\n| Pos | Biaya |\n|---|---|\n| Bus Solo–Selo | Rp 1.400.000 |\n| Izin dan asuransi | Rp 560.000 |\n| Sewa tenda | Rp 1.050.000 |\n| Makan dua hari | Rp 2.380.000 |\n\nHarga bus bisa turun kalau berangkat Kamis.',
  },
]
