import { type DeviceType, splitDeviceLabel } from './splitDeviceLabel'

export type MediaDevice = Pick<MediaDeviceInfo, 'deviceId' | 'kind' | 'label' | 'groupId'>

const asDefault = /^default( - |–)/i
const asStandIn = /^(default|communications)( - |–)/i
const asAnyStandIn = /^(default|communications)( - |–|:)/i

const standIns = ['default', 'communications']

/** Browsers list the default device twice; people choose between the real ones, each name once. */
export function choicesOf(devices: MediaDevice[]): MediaDevice[] {
  const real = devices.filter(({ deviceId, label }) => !standIns.includes(deviceId) && !asStandIn.test(label))
  return real.filter(({ label }, at) => real.findIndex((other) => other.label === label) === at)
}

/** Which device the system takes by itself, if the browser tells. */
export function defaultDeviceTitle(devices: MediaDevice[], type: DeviceType): string | undefined {
  const isNamed = ({ deviceId, label }: MediaDevice) => !standIns.includes(deviceId) && label.trim() !== '' && !asAnyStandIn.test(label)
  const device = devices.find(({ label }) => asDefault.test(label)) ?? devices.find(isNamed)
  return device && splitDeviceLabel(device.label, type).title
}
