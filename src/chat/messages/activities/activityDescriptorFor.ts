import { activityLooks } from '@/core/activityApps'
import { normalizeAppId } from '@/core/normalizeAppId'

/** The look in which chat draws an activity. The colours are the activity's own, on every theme. */
export type ActivityDescriptor = {
  name: string
  type: string
  /** Behind its icon. */
  bg: string
  /** Of its invitation card. */
  gradient: string
}

const letterGrid = {
  name: 'Letter Grid',
  type: 'lettergrid',
  bg: 'bg-[#123824]',
  gradient: 'border-emerald-500/30 from-[#123824] via-[#0c2417] to-[#08180e]',
  hints: ['lettergrid'],
}

const anyOther: ActivityDescriptor = {
  name: 'App Activity',
  type: 'default',
  bg: 'bg-primary',
  gradient: 'border-border from-[#2b2d31] via-[#1e1f22] to-[#111214]',
}

/** `iconOrName` is the activity's icon, or its name when it has none: what no app here is called may still look like one. */
export function activityDescriptorFor(appId = '', iconOrName = ''): ActivityDescriptor {
  const known = activityLooks.find(({ id }) => id === normalizeAppId(appId.toLowerCase()))
  if (known) return known
  const key = `${appId} ${iconOrName}`.toLowerCase()
  return [...activityLooks, letterGrid].find(({ hints }) => hints.some((hint) => key.includes(hint))) ?? anyOther
}
