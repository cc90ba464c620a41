/** Offered to whoever registers an app. */
export const appChoices = [
  { name: 'Minecraft', icon: '⛏️' },
  { name: 'Valorant', icon: '🎯' },
  { name: 'Visual Studio Code', icon: '💻' },
  { name: 'Spotify', icon: '🎧' },
  { name: 'Counter-Strike 2', icon: '💣' },
  { name: 'Genshin Impact', icon: '✨' },
  { name: 'League of Legends', icon: '⚔️' },
  { name: 'Grand Theft Auto V', icon: '🚗' },
]
