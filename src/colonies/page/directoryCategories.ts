/*
 * Holds the category choices of the colony directory and the two tests that filter it. The search
 * test puts "#" before each tag, so "#music" finds the tag "music"; the category test compares
 * against the bare tags.
 */
import { BookOpen, Code, Compass, Gamepad2, type LucideIcon, Music, UsersRound } from 'lucide-react'
import { anyContains } from '@/core/anyContains'
import type { KnownText } from '@/core/KnownText'
import type { Colony } from '@/core/records'

type ColonyDirectoryCategory = { id: string; label: KnownText; icon: LucideIcon }

export const directoryCategories: ColonyDirectoryCategory[] = [
  { id: 'all', label: 'Semua', icon: Compass },
  { id: 'gaming', label: 'Gaming', icon: Gamepad2 },
  { id: 'tech', label: 'Teknologi & Koding', icon: Code },
  { id: 'music', label: 'Musik & Audio', icon: Music },
  { id: 'education', label: 'Edukasi & Riset', icon: BookOpen },
  { id: 'community', label: 'Sosial & Hangout', icon: UsersRound },
]

/** By what its card shows. */
export const isFound = ({ name, description, tags = [] }: Pick<Colony, 'name' | 'description' | 'tags'>, search: string): boolean =>
  anyContains([name, description, ...tags.map((tag) => `#${tag}`)], search.trim())

/**
 * The id "all" lets every colony through. Otherwise a match in name, description or tags is
 * enough, or the colony's own category in lower case: "Music" fits the id "music".
 */
export const isInCategory = ({ name, description, tags = [], category }: Colony, id: string): boolean =>
  id === 'all' || anyContains([name, description, ...tags], id) || category?.toLowerCase() === id
