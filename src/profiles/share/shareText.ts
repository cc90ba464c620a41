/**
 * Builds the posted text: a heading and the profile's address, below the trimmed note if there is
 * one. A blank note adds no empty lines.
 */
export type SharedProfile = { id?: string; name: string; username: string }

export const profileAddress = ({ id }: SharedProfile): string => `${window.location.origin}/users/${id || 'me'}`

export function shareText(profile: SharedProfile, note: string): string {
  const heading = `🔗 **Profil ${profile.name}**${profile.username && ` (@${profile.username})`}`
  const link = `${heading}\n${profileAddress(profile)}`
  return note.trim() ? `${note.trim()}\n\n${link}` : link
}
