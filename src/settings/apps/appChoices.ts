/** Offered to whoever registers an app. */
export const appChoices = [
  { name: 'Minecraft', verified: true, icon: '⛏️' },
  { name: 'Valorant', verified: true, icon: '🎯' },
  { name: 'Visual Studio Code', verified: false, icon: '💻' },
  { name: 'Spotify', verified: true, icon: '🎧' },
  { name: 'Counter-Strike 2', verified: true, icon: '💣' },
  { name: 'Genshin Impact', verified: true, icon: '✨' },
  { name: 'League of Legends', verified: true, icon: '⚔️' },
  { name: 'Grand Theft Auto V', verified: true, icon: '🚗' },
]
