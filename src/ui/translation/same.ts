/** Texts that read the same in Indonesian and in English. Only the check reads this list; it is not shipped. */
export const same: string[] = [
  'Folder',
  'Menu',
  'Reset',
  'Artifact',
  'Colony: {{name}}',
  'Online',
  'Offline',
  'Banner',
  'JSON API',
  'Agenda',
  'Filter',
  'Status',
  'Video',
  'Meeting',
  'General Voice',
  'Voice Channel {{colony}}',
]
