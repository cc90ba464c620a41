import { useState } from 'react'
import type { Reply } from '@/core/services/answers'
import { toast } from '@/core/toast'
import { useTranslation } from '../translation/useTranslation'

/** Why the service refused the last step, for the place where the step was taken. */
export function useRefusal() {
  const { t } = useTranslation()
  const [refusal, setRefusal] = useState('')
  const watch = async (asked: Promise<Reply>): Promise<boolean> => {
    setRefusal('')
    const { success, message } = await asked
    if (success !== false) return true
    const reason = message || t('Layanan menolak permintaan ini.')
    toast.error(reason)
    setRefusal(reason)
    return false
  }
  return { refusal, watch }
}
