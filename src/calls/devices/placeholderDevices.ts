/**
 * Builds two fixed device lists, one for input and one for output, with the four fields a menu
 * needs from the browser's own `MediaDeviceInfo`. Both take their names from the same two
 * constants, so a changed name reaches labels and short names alike.
 */
export type MediaDevice = Pick<MediaDeviceInfo, 'deviceId' | 'kind' | 'label' | 'groupId'>

const chip = 'Sonara'
const headset = 'Kelana TWS'

export const placeholderNames = { input: `${chip} Audio`, output: headset }

/**
 * `groupId` ties entries of one piece of hardware together: '1' goes with the chip, '2' with the
 * headset, so the default input carries '1' and the default output '2'.
 */
const device = (kind: MediaDeviceKind, deviceId: string, label: string, groupId: string): MediaDevice => ({
  deviceId,
  kind,
  label,
  groupId,
})

/** What the menus show while the browser tells no names. */
export const placeholderDevices = {
  input: [
    device('audioinput', 'default', `Default - ${chip} Audio`, '1'),
    device('audioinput', 'hw-mic-internal', `Microphone Array (${chip} Audio)`, '1'),
    device('audioinput', 'hw-mic-tws', `Headset (${headset} Hands-Free AG Audio)`, '2'),
  ],
  output: [
    device('audiooutput', 'default', `Default - Headphones (${headset} Stereo)`, '2'),
    device('audiooutput', 'hw-out-tws', `Headphones (${headset} Stereo)`, '2'),
    device('audiooutput', 'hw-out-speakers', `Speakers (${chip} Audio)`, '1'),
  ],
}
