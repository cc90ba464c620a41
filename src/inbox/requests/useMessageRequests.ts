/*
 * Keeps the loaded requests and changes them ahead of the service's reply, handing ask a way back
 * for each change. Accepting and ignoring take the request out of the list, while reporting only
 * sets its flag, which moves it to another tab. The Reply is returned in each case so that the
 * caller can show a refusal; the toast is for success.
 */
import type { MessageRequest } from '@/core/records'
import { isRefused, type Reply } from '@/core/services/answers'
import { messageRequestsApi } from '@/core/services/messageRequestsApi'
import { toast } from '@/core/toast'
import { useServiceList } from '@/ui/lists/useServiceList'
import type { Translate } from '@/ui/translation/translate'

/** Direct messages of people who are no friends. Each answer shows at once, and is undone when the service refuses it. */
export function useMessageRequests(occasion: string, t: Translate) {
  const { list: requests, setList: setRequests, arrival, ask, refetch } = useServiceList(occasion, messageRequestsApi.loadMessageRequests)

  // The call to the service is already under way when this starts, as the promise comes in as an
  // argument.
  const settle = async (request: MessageRequest, answer: Promise<Reply>, notice: string): Promise<Reply> => {
    setRequests((latest) => latest.filter(({ id }) => id !== request.id))
    // Works on the latest list, so other answers given meanwhile survive the undo. The request
    // returns at the end, not in its old place.
    const reply = await ask(answer, () => setRequests((latest) => [...latest, request]))
    if (!isRefused(reply)) toast(notice)
    return reply
  }

  const handleSpam = async (request: MessageRequest): Promise<Reply> => {
    const mark = (isSpam: boolean) =>
      setRequests((latest) => latest.map((other) => (other.id === request.id ? { ...other, isSpam } : other)))
    mark(true)
    // Goes back to the flag the request had when it was clicked.
    const reply = await ask(messageRequestsApi.spamMessageRequest(request.id), () => mark(request.isSpam))
    if (!isRefused(reply)) toast(t('Ditandai sebagai spam. Hanya Anda yang tahu.'))
    return reply
  }

  return {
    requests,
    arrival,
    refetch,
    handleAccept: (request: MessageRequest) =>
      settle(
        request,
        messageRequestsApi.acceptMessageRequest(request.id),
        t('Permintaan pesan dari {{name}} diterima.', { name: request.name }),
      ),
    handleIgnore: (request: MessageRequest) =>
      settle(request, messageRequestsApi.ignoreMessageRequest(request.id), t('Permintaan pesan diabaikan.')),
    handleSpam,
  }
}
