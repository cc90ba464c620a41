/*
 * Holds the fixed choices of sound for voice calls: two tables of call tones and one of entrance
 * greetings. The labels are typed as `KnownText`, so a label outside that type doesn't compile. A
 * call tone is known by its `key` alone, whereas an entrance choice keeps its `id` apart from the
 * `sound` it stands for.
 */
import type { KnownText } from '@/core/KnownText'

/** `key` names the tone, and the moment at which a call plays it. */
type CallSoundChoice = { key: string; label: KnownText }

/**
 * Each switch has one entry per direction. No key here occurs in the list below, so the two can be
 * joined without duplicates.
 */
export const mainSounds: readonly CallSoundChoice[] = [
  { key: 'deafen', label: 'Deafen' },
  { key: 'undeafen', label: 'Undeafen' },
  { key: 'mute', label: 'Mute' },
  { key: 'unmute', label: 'Unmute' },
]

export const VOICE_SOUND_EFFECTS: readonly CallSoundChoice[] = [
  { key: 'cameraOn', label: 'Camera On' },
  { key: 'cameraOff', label: 'Camera Off' },
  { key: 'voiceConnected', label: 'Voice Connected' },
  { key: 'voiceDisconnected', label: 'Voice Disconnected' },
  { key: 'userJoin', label: 'User Join Voice' },
  { key: 'userLeave', label: 'User Leave Voice' },
  { key: 'screenShareStart', label: 'Screen Share Started' },
  { key: 'screenShareStop', label: 'Screen Share Stopped' },
  { key: 'pttActivate', label: 'Push to Talk Activate' },
  { key: 'pttDeactivate', label: 'Push to Talk Deactivate' },
  { key: 'streamStart', label: 'Stream Started' },
  { key: 'streamStop', label: 'Stream Stopped' },
  { key: 'activityLaunch', label: 'Activity Launch' },
  { key: 'activityEnd', label: 'Activity End' },
]

/** Without a sound, nobody is greeted. */
export const ENTRANCE_SOUNDS: readonly { id: string; label: KnownText; sound: string }[] = [
  { id: 'none', label: 'None', sound: '' },
  { id: 'quack', label: '🦆 Quack', sound: 'quack' },
  { id: 'airhorn', label: '🎺 Airhorn', sound: 'airhorn' },
  { id: 'badum', label: '🥁 Ba-Dum-Tss', sound: 'deafen' },
  { id: 'golfclap', label: '👏 Golf Clap', sound: 'message' },
]
