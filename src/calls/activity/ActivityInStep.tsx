import { useEffect, useRef } from 'react'
import { clearActivitySnapshot } from '@/activities/activitySnapshots'
import { findApp } from '@/activities/catalogue/findApp'
import { flagIn, textIn } from '@/activities/payloadFields'
import { useActivity } from '@/activities/useActivity'
import { useActivityEvents } from '@/activities/useActivityEvents'
import { agreedEnd } from './endForAll'

type ActivityInStepProps = {
  channelId: string
  /** Where nobody speaks, the activity's end is the end of everything. */
  onOver?(): void
}

/** Keeps this page at the activity that the others in the call have. Whoever comes asks; nobody who comes changes anything. */
export function ActivityInStep({ channelId, onOver }: ActivityInStepProps) {
  const { selectedActivityAppId, withApp, showActivity, closeActivity } = useActivity()
  const running = useRef(selectedActivityAppId) // a question may follow a launch before the next render
  const isNewcomer = useRef(true)
  useEffect(() => {
    running.current = selectedActivityAppId
    return () => agreedEnd.write(null) // it has ended already
  }, [selectedActivityAppId])

  const launch = (payload: Parameters<typeof textIn>[0]) =>
    withApp(textIn(payload, 'appId') ?? '', (appId) => {
      if (!appId) return
      if (running.current && flagIn(payload, 'isNewcomer')) return answer() // an old invitation: they come to what runs now
      running.current = appId
      showActivity(appId)
    })
  const stop = (payload: Parameters<typeof textIn>[0]) => {
    running.current = null
    clearActivitySnapshot(channelId)
    closeActivity()
    const isReplaced = textIn(payload, 'previousAppId') !== undefined
    if (!isReplaced) onOver?.()
  }
  const answer = () => {
    const appId = running.current
    if (appId) send('ACTIVITY_LAUNCH', { appId, appName: findApp(appId).title, isSync: true })
  }
  const send = useActivityEvents(
    channelId,
    {
      ACTIVITY_LAUNCH: launch,
      START_ACTIVITY: launch,
      ACTIVITY_STOP: stop,
      ACTIVITY_QUERY: answer,
      QUERY_ACTIVE_ACTIVITY: answer,
    },
    (ask) => {
      // A link may lead into an activity that nobody has open any more: then it opens for everybody.
      if (isNewcomer.current && running.current) ask('START_ACTIVITY', { appId: running.current, isNewcomer: true })
      else ask('ACTIVITY_QUERY')
      isNewcomer.current = false
    },
  )
  return null
}
