/*
 * Wraps a trigger in a popover that holds the audio choices for one type of device. The open state
 * is kept here, rather than left to the popover, because a button deep inside the content must be
 * able to close it.
 */
import { type ReactNode, useState } from 'react'
import { loadLater } from '@/ui/loadLater'
import { Opening } from '@/ui/Opening'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/Popover'
import { useTranslation } from '../texts'
import type { DeviceType } from './splitDeviceLabel'

/**
 * The import runs on demand, which keeps the choices out of the bar's own bundle.
 */
const AudioDeviceChoices = loadLater(async () => (await import('./AudioDeviceChoices')).AudioDeviceChoices)

type AudioDeviceMenuProps = {
  type: DeviceType
  onOpenFullSettings(): void
  /** The trigger. */
  children: ReactNode
}

/** The quick choices beside the microphone and the headphones. */
export function AudioDeviceMenu({ type, onOpenFullSettings, children }: AudioDeviceMenuProps) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  // Closes the popover first, so that it doesn't stay open over the settings the caller then
  // shows.
  const openFullSettings = () => {
    setIsOpen(false)
    onOpenFullSettings()
  }
  return (
    <Popover open={isOpen} onOpenChange={setIsOpen}>
      <PopoverTrigger asChild>{children}</PopoverTrigger>
      <PopoverContent
        side="top"
        align="start"
        sideOffset={12}
        className="w-57.5 p-1"
        aria-label={t(type === 'input' ? 'Input Device' : 'Output Device')}
      >
        <Opening>
          <AudioDeviceChoices type={type} onOpenFullSettings={openFullSettings} />
        </Opening>
      </PopoverContent>
    </Popover>
  )
}
