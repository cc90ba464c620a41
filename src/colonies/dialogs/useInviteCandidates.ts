import { useState } from 'react'
import type { Person } from '@/core/records'
import { friendsApi } from '@/core/services/friendsApi'
import { searchUsers } from '@/core/services/searchUsers'
import { useLoad } from '@/core/useLoad'
import { type Candidate, memberAsCandidate, mergeCandidates } from './inviteCandidates'

const nobody: Candidate[] = []

/** Whom one could invite: the colony's people, one's friends and others around, more of them after a search. */
export function useInviteCandidates(members: Person[]) {
  const [found, setFound] = useState<Candidate[] | null>(null)
  const [isSearching, setIsSearching] = useState(false)

  useLoad('start', async () => {
    const lists = await Promise.all([friendsApi.getFriends(), searchUsers('a')])
    setFound((earlier) => mergeCandidates(...lists.map((list) => list ?? nobody), earlier ?? nobody))
  })

  /** Answers whether anybody was found; null when no answer came. */
  const searchMore = async (name: string): Promise<boolean | null> => {
    setIsSearching(true)
    const people = await searchUsers(name)
    setFound((earlier) => mergeCandidates(earlier ?? nobody, people ?? nobody))
    setIsSearching(false)
    return people && people.length > 0
  }

  return {
    candidates: mergeCandidates(members.map(memberAsCandidate), found ?? nobody),
    isLoading: found === null || isSearching,
    searchMore,
  }
}
