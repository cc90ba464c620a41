import { Settings } from 'lucide-react'
import { type ReactNode, Suspense, useState } from 'react'
import { loadLater } from '@/ui/loadLater'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/Popover'
import { useTranslation } from '../texts'
import { deviceRow } from './deviceRow'
import type { DeviceType } from './splitDeviceLabel'
import { useMediaDevices } from './useMediaDevices'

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
  const { audioInputDevices, audioOutputDevices, refreshDevices } = useMediaDevices()
  const [isOpen, setIsOpen] = useState(false)
  const changeOpen = (next: boolean) => {
    setIsOpen(next)
    if (next) void refreshDevices(true)
  }
  return (
    <Popover open={isOpen} onOpenChange={changeOpen}>
      <PopoverTrigger asChild>{children}</PopoverTrigger>
      <PopoverContent
        side="top"
        align="start"
        sideOffset={12}
        className="w-57.5 p-1"
        aria-label={t(type === 'input' ? 'Input Device' : 'Output Device')}
      >
        <Suspense>
          <AudioDeviceChoices type={type} devices={type === 'input' ? audioInputDevices : audioOutputDevices} />
        </Suspense>
        <div className="-mx-1 my-1 h-px bg-line" />
        <button
          type="button"
          className={deviceRow}
          onClick={() => {
            setIsOpen(false)
            onOpenFullSettings()
          }}
        >
          <Settings aria-hidden />
          {t('Voice Settings')}
        </button>
      </PopoverContent>
    </Popover>
  )
}
