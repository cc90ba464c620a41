/*
 * Lists the cameras in a menu and saves the picked one in `voiceSettings`. The list is refreshed
 * whenever the menu opens, and the mark is worked out from the saved id at each render, so it
 * follows changes made elsewhere too.
 */
import { Check } from 'lucide-react'
import type { ReactNode } from 'react'
import { useLiveValue } from '@/core/liveValue'
import { DropdownMenu, DropdownMenuContent, DropdownMenuItem, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { useTranslation } from '../texts'
import { useMediaDevices } from './useMediaDevices'
import { updateVoiceSetting, voiceSettings } from './voiceSettings'

/** Which camera is used, now and in later calls. */
export function CameraMenu({ children }: { children: ReactNode }) {
  const { t } = useTranslation()
  const { videoInputDevices, refreshDevices } = useMediaDevices()
  const { cameraDeviceId } = useLiveValue(voiceSettings)
  // Entries without an id or a name can't be told apart by people; `default` is left out because
  // the menu adds its own row for it.
  const named = videoInputDevices.filter(({ deviceId, label }) => deviceId && deviceId !== 'default' && label)
  // True as well when the saved camera is not listed: with `b` saved and only `a` plugged in, the
  // default row is marked, yet `b` stays saved.
  const isDefault = !named.some(({ deviceId }) => deviceId === cameraDeviceId)
  const cameras = [{ deviceId: 'default', label: t('Kamera bawaan') }, ...named]
  return (
    // Browsers name the cameras once one has been allowed.
    <DropdownMenu onOpenChange={(isOpen) => isOpen && void refreshDevices()}>
      <DropdownMenuTrigger asChild>{children}</DropdownMenuTrigger>
      <DropdownMenuContent side="top" sideOffset={12} className="w-64">
        {cameras.map(({ deviceId, label }) => {
          const isChosen = deviceId === 'default' ? isDefault : deviceId === cameraDeviceId
          return (
            <DropdownMenuItem
              key={deviceId}
              role="menuitemradio"
              aria-checked={isChosen}
              onSelect={() => updateVoiceSetting('cameraDeviceId', deviceId)}
            >
              <span className="min-w-0 flex-1 truncate">{label}</span>
              {isChosen && <Check aria-hidden />}
            </DropdownMenuItem>
          )
        })}
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
