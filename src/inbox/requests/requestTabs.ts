/*
 * The table behind the tabs of the message requests: each entry joins the texts of a tab with the
 * test that decides what it holds. The view draws the tabs in this order and filters the same
 * requests once for each entry.
 */
import type { KnownText } from '@/core/KnownText'
import type { MessageRequest } from '@/core/records'

export type RequestTab = 'requests' | 'non_contacts' | 'spam'

/** A sender whose common colonies nobody has counted is not a stranger for that. */
export const isOutsideContacts = ({ isContact, mutualServers }: MessageRequest): boolean => !isContact || mutualServers === 0

/**
 * The texts are still untranslated keys here; the view passes them through t.
 */
type TabTexts = {
  tab: RequestTab
  label: KnownText
  heading: KnownText
  holds(request: MessageRequest): boolean
  emptyTitle: KnownText
  emptyText: KnownText
}

export const requestTabs: TabTexts[] = [
  {
    tab: 'requests',
    label: 'Semua',
    heading: 'Semua Permintaan Tertunda',
    holds: ({ isSpam }) => !isSpam,
    emptyTitle: 'Tidak ada permintaan pesan',
    emptyText: 'Pesan pertama dari orang yang bukan teman Anda muncul di sini.',
  },
  {
    tab: 'non_contacts',
    label: 'Luar Kontak',
    heading: 'Permintaan dari Luar Kontak',
    // Part of the first tab, not apart from it: a contact with 0 common colonies is held by both,
    // but once marked as spam by neither.
    holds: (request) => !request.isSpam && isOutsideContacts(request),
    emptyTitle: 'Tidak ada permintaan dari luar kontak',
    emptyText: 'Pesan pertama dari orang di luar kontak Anda muncul di sini.',
  },
  {
    tab: 'spam',
    label: 'Spam',
    heading: 'Spam',
    holds: ({ isSpam }) => isSpam,
    emptyTitle: 'Tidak ada pesan spam',
    emptyText: 'Yang Anda tandai sebagai spam ada di sini.',
  },
]
