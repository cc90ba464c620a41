/*
 * Keeps whether the direct message search and the group dialog are open, together with the text
 * typed in the search, and closes both when either of two window events arrives. Closing them this
 * way leaves the search text as it was.
 */
import { useEffect, useState } from 'react'
import { listen } from '@/core/windowEvents'

/** The two dialogs that begin conversations: the search, and the one for a group. */
export function useConversationDialogs() {
  const [isDmSearchOpen, setIsDmSearchOpen] = useState(false)
  const [dmSearchQuery, setDmSearchQuery] = useState('')
  const [isCreateGroupDmOpen, setIsCreateGroupDmOpen] = useState(false)

  useEffect(() => {
    const close = () => {
      setIsDmSearchOpen(false)
      setIsCreateGroupDmOpen(false)
    }
    // Both listeners live as long as the component; the cleanup calls what `listen` gave back for
    // each.
    const stops = [listen('quorvane:navigate-home', close), listen('quorvane:close-all-modals', close)]
    return () => stops.forEach((stop) => void stop())
  }, [])

  return { isDmSearchOpen, setIsDmSearchOpen, dmSearchQuery, setDmSearchQuery, isCreateGroupDmOpen, setIsCreateGroupDmOpen }
}
