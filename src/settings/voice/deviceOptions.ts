import { withoutStandIn } from '@/calls/devices/splitDeviceLabel'

type Device = { deviceId: string; label: string }
type Names = {
  /** Of the system's own device. */
  standard: string
  /** Of one whose name the browser hides. */
  unnamed(place: number, id: string): string
}

const standard = 'default'

/** The choices of a device select. The system's own device always leads back from a chosen one. */
export function deviceOptions(devices: readonly Device[], names: Names) {
  const options = devices.map(({ deviceId, label }, at) => {
    const value = deviceId || standard
    if (value === standard) return { value, label: names.standard, description: withoutStandIn(label) }
    return { value, label: label || names.unnamed(at + 1, deviceId.slice(0, 5)) }
  })
  return options.some(({ value }) => value === standard) ? options : [{ value: standard, label: names.standard }, ...options]
}

/** A chosen device that is unplugged gives way to the system's own, as it does in a call. */
export const shownDevice = (chosen: string, options: readonly { value: string }[]): string =>
  options.some(({ value }) => value === chosen) ? chosen : standard
