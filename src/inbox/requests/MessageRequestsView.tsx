/*
 * Shows message requests in tabs and passes the answers on. The parent owns the requests, and
 * every tab is filtered from that one array on each render, so a request that is marked or removed
 * there changes tabs without any step here. A click goes from the row through answerWith to the
 * parent's callback, and the reason of a refusal comes back as the problem text above the list.
 */
import { Check, Mail } from 'lucide-react'
import { useState } from 'react'
import type { MessageRequest } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import { PersonRow } from '@/ui/lists/PersonRow'
import { type Arrival, knownCount } from '@/ui/lists/useArrival'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { TabbedPage } from '@/ui/page/TabbedPage'
import { TovikEmptyState } from '@/ui/page/TovikEmptyState'
import { showDateOrWords } from '@/ui/translation/dates'
import { useTranslation } from '../texts'
import { isOutsideContacts, type RequestTab, requestTabs } from './requestTabs'

/**
 * The promise yields the Reply also when the service refuses, for the view takes the reason from
 * it.
 */
type Answer = (request: MessageRequest) => Promise<Reply>
type MessageRequestsViewProps = {
  requests: MessageRequest[]
  /**
   * An empty array alone doesn't tell whether there are no requests or none have arrived yet, so
   * the heading's count and the empty list are both given this as well.
   */
  arrival: Arrival
  onAccept: Answer
  onIgnore: Answer
  onReportSpam: Answer
  /**
   * Serves the page and also the retry of an empty list, so it has to load the requests again.
   */
  onLook(): void
  onOpenSidebar(): void
}

/** Direct messages of people who are no friends wait here for an answer. */
export function MessageRequestsView({ requests, arrival, onLook, onOpenSidebar, ...answers }: MessageRequestsViewProps) {
  const { t } = useTranslation()
  const [activeTab, setActiveTab] = useState<RequestTab>('requests')
  // All rows and all three answers share this one, so there is a single problem text for the whole
  // page.
  const answering = useRequest({ sideBySide: true })
  // The tabs overlap, so their counts don't add up to the number of requests: two plain ones, one
  // from outside the contacts and one spam give 3, 1 and 1.
  const tabs = requestTabs.map((tab) => ({ ...tab, listed: requests.filter(tab.holds) }))
  // Each RequestTab has its entry in requestTabs, so the search finds one; the fallback and the
  // check on shown below only satisfy the types.
  const shown = tabs.find(({ tab }) => tab === activeTab) ?? tabs[0]
  // Rows expect handlers that return nothing. The promise can be dropped because a refusal reaches
  // the screen through answering.problem.
  const answerWith = (answer: Answer) => (request: MessageRequest) => void answering.ask(() => answer(request))

  return (
    <TabbedPage
      title={t('Permintaan Pesan')}
      tabs={tabs.map(({ tab, label, listed }) => ({ value: tab, label: t(label), count: listed.length }))}
      tab={activeTab}
      onTabChange={setActiveTab}
      onLook={onLook}
      onOpenSidebar={onOpenSidebar}
    >
      {shown && (
        <div className="space-y-3">
          <SectionHeader icon={Mail} title={t(shown.heading)} count={knownCount(shown.listed, arrival)} />
          <FormProblem text={answering.problem} />
          {shown.listed.length === 0 && (
            <EmptyList arrival={arrival} onRetry={onLook}>
              <TovikEmptyState picture="/tovik-message-requests-empty.png" title={t(shown.emptyTitle)} description={t(shown.emptyText)} />
            </EmptyList>
          )}
          <LongList items={shown.listed} className="-mx-2">
            {(request) => (
              <RequestRow
                request={request}
                onAccept={answerWith(answers.onAccept)}
                onIgnore={answerWith(answers.onIgnore)}
                onReportSpam={answerWith(answers.onReportSpam)}
              />
            )}
          </LongList>
        </div>
      )}
    </TabbedPage>
  )
}

type RequestRowProps = Record<'onAccept' | 'onIgnore' | 'onReportSpam', (request: MessageRequest) => void> & { request: MessageRequest }

/**
 * Username and date are rendered twice, beside the name and in the details, and the width of the
 * container hides one of the two. Whoever changes one breakpoint must change the other, or they
 * show up double or not at all. A request in spam has no button to report it again.
 */
function RequestRow({ request, onAccept, onIgnore, onReportSpam }: RequestRowProps) {
  const { t } = useTranslation()
  const { username, mutualServers, initialMessage, isSpam } = request
  const date = showDateOrWords(request.date, 'D MMMM YYYY', t)
  // One common colony has a text of its own; 3 become "3 Colony Bersama", the number being put
  // before the translated words. For 0 this text is built but not used, as the next line picks the
  // one for none.
  const several = mutualServers === 1 ? t('1 Colony Bersama') : `${mutualServers} ${t('Colony Bersama')}`
  const common = mutualServers > 0 ? several : t('Tidak Ada Colony Bersama')
  return (
    <PersonRow
      person={request}
      className="max-sm:flex-wrap max-sm:items-start max-sm:py-2.5 max-sm:[contain-intrinsic-size:auto_9rem] max-sm:[&>:last-child]:ml-13 max-sm:[&>:last-child]:shrink max-sm:[&>:last-child]:flex-wrap"
      mark={
        <>
          <span className="min-w-0 truncate text-xs text-quiet @max-5xl:hidden">{username}</span>
          {isOutsideContacts(request) && (
            <Badge variant="warning" className="h-4.5 px-1.5 text-2xs">
              {t('Luar Kontak')}
            </Badge>
          )}
          <span className="ml-auto shrink-0 pl-2 text-xs text-quiet @max-5xl:hidden">{date}</span>
        </>
      }
      details={
        <>
          <p className="truncate @5xl:hidden">
            {username} • {date}
          </p>
          <p className="line-clamp-3 wrap-anywhere sm:line-clamp-1">
            <span>{common}</span>
            {initialMessage && (
              <>
                <span> • </span>
                <q className="text-soft italic">{initialMessage}</q>
              </>
            )}
          </p>
        </>
      }
    >
      {!isSpam && (
        <Button type="button" variant="ghost" size="sm" className="max-sm:order-last" onClick={() => onReportSpam(request)}>
          {t('Tandai sebagai spam')}
        </Button>
      )}
      <Button type="button" variant="secondary" size="sm" onClick={() => onIgnore(request)}>
        {t('Abaikan')}
      </Button>
      <Button type="button" size="sm" onClick={() => onAccept(request)}>
        {!isSpam && <Check aria-hidden />}
        {t('Terima DM')}
      </Button>
    </PersonRow>
  )
}
