import './texts'

/** Stands beside a setting on which nothing acts yet, in place of what it would do. `KeptOnly` says it louder, where somebody may rely on it. */
export const keptHint = 'Hanya disimpan; layanan belum menjalankannya.'
