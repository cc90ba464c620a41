/*
 * Fits a device list to the shared select: deviceOptions builds the options, and shownDevice
 * derives the displayed value from the stored id and those same options, so rendering never writes
 * the stored choice.
 */
import type { ReactNode } from 'react'
import { FormSelect } from '@/ui/FormSelect'
import { deviceOptions, shownDevice } from './deviceOptions'

type DeviceSelectProps = {
  label: ReactNode
  devices: Parameters<typeof deviceOptions>[0]
  names: Parameters<typeof deviceOptions>[1]
  chosen: string
  onChoose(deviceId: string): void
  onOpen?(): void
}

export function DeviceSelect({ label, devices, names, chosen, onChoose, onOpen }: DeviceSelectProps) {
  const options = deviceOptions(devices, names)
  return <FormSelect label={label} options={options} value={shownDevice(chosen, options)} onValueChange={onChoose} onOpen={onOpen} />
}
