/** How this browser captures and plays sound and pictures. It stays on the device. */
export type VoiceSettings = {
  inputDeviceId: string
  outputDeviceId: string
  /** Volumes and the threshold: 0 to 100. */
  inputVolume: number
  outputVolume: number
  inputProfile: 'voice-isolation' | 'studio' | 'custom'
  autoSensitivity: boolean
  sensitivityThreshold: number
  noiseSuppression: 'enhanced' | 'standard' | 'none'
  echoCancellation: boolean
  pushToTalk: boolean
  /** `KeyboardEvent.code` */
  pushToTalkKey: string
  cameraDeviceId: string
  alwaysPreviewVideo: boolean
}
