import { useEffect, useState } from 'react'
import type { Person } from '@/core/records'
import { friendsApi } from '@/core/services/friendsApi'
import { type Candidate, memberAsCandidate, mergeCandidates } from './inviteCandidates'

const nobody: Candidate[] = []

/** Whom one could invite: the colony's people, one's friends and others around, more of them after a search. */
export function useInviteCandidates(members: Person[]) {
  const [found, setFound] = useState<Candidate[] | null>(null)
  const [isSearching, setIsSearching] = useState(false)

  useEffect(() => {
    let isCurrent = true
    void Promise.all([friendsApi.getFriends(), friendsApi.searchUsers('a')]).then(
      (lists) => isCurrent && setFound((earlier) => mergeCandidates(...lists, earlier ?? nobody)),
    )
    return () => {
      isCurrent = false
    }
  }, [])

  /** Answers whether anybody was found. */
  const searchMore = async (name: string): Promise<boolean> => {
    setIsSearching(true)
    const people = await friendsApi.searchUsers(name)
    setFound((earlier) => mergeCandidates(earlier ?? nobody, people))
    setIsSearching(false)
    return people.length > 0
  }

  return {
    candidates: mergeCandidates(members.map(memberAsCandidate), found ?? nobody),
    isLoading: found === null || isSearching,
    searchMore,
  }
}
