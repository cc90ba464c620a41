/** For a drawer or a safe, so in one language, whatever the screen speaks. */
export const backupCodesFile = (email: string, codes: string[]): string =>
  [
    'KODE CADANGAN 2FA QUORVANE',
    `Akun: ${email}`,
    `Tanggal: ${new Date().toLocaleString()}`,
    '',
    'Simpan kode ini di tempat yang aman. Setiap kode hanya dapat digunakan satu kali:',
    '',
    ...codes,
    '',
  ].join('\n')
