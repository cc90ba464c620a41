export type DeviceType = 'input' | 'output'

const general = { input: 'Microphone', output: 'Speakers' }

/** Browsers list the default device a second time, in front of the others. */
export const withoutStandIn = (label: string): string => label.trim().replace(/^(default|communications)\s*[-–:]\s*/i, '')

/** Systems name a device "Headset (Name Hands-Free AG Audio)": people know it by the name. */
export function splitDeviceLabel(label: string, type: DeviceType): { title: string; subtitle: string } {
  const rest = withoutStandIn(label)
  const [, outer, inner = ''] = /^([^(]*)\((.*)\)$/.exec(rest) ?? []
  if (outer !== undefined) {
    const whole = inner.trim()
    const name = whole.replace(/\s*(hands-free ag audio|hands-free audio|stereo|ag audio)$/i, '')
    return { title: name || whole, subtitle: outer.trim() || general[type] }
  }
  const dash = rest.search(/[-–]/)
  if (dash >= 0) return { title: rest.slice(0, dash).trim(), subtitle: rest.slice(dash + 1).trim() }
  return { title: rest, subtitle: general[type] }
}
