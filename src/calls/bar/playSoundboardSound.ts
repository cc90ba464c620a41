/*
 * Turns the id of a sound into something to hear: applause is noise made on the spot and sent
 * through a filter, while other ids are looked up among the tones. The volume is read at each
 * call, so a change counts from the next sound on.
 */
import { playEffect, playTone, soundEffects, type Tone } from '@/core/soundEffects'
import { callChoices } from '../devices/callChoices'

const chime: Tone = { wave: 'sine', notes: [587.33, 880], volume: 0.2, length: 0.35 }
/**
 * Later entries win: `cricket` and `chime` replace any of the same name in `soundEffects`.
 */
const tones: Record<string, Tone> = {
  ...soundEffects,
  cricket: { wave: 'sine', notes: [4500], volume: 0.15, length: 0.4 },
  chime,
}

const applause = { volume: 0.2, length: 0.8 }

function applauseSource(context: AudioContext): AudioBufferSourceNode {
  // One channel; at 48000 samples a second, 0.8 seconds make 38400 of them.
  const buffer = context.createBuffer(1, applause.length * context.sampleRate, context.sampleRate)
  const samples = buffer.getChannelData(0)
  for (let at = 0; at < samples.length; at++) samples[at] = Math.random() * 2 - 1
  const source = context.createBufferSource()
  source.buffer = buffer
  return source
}

function applauseFilter(context: AudioContext): BiquadFilterNode {
  const filter = context.createBiquadFilter()
  filter.type = 'bandpass'
  filter.frequency.value = 1000
  return filter
}

/** Plays one effect on this device, as loud as its owner wants them. */
export function playSoundboardSound(soundId: string): void {
  const share = callChoices.read().soundboardVolume / 100
  if (share === 0) return
  // Works on a copy, since the presets are shared: at 50 percent the chime plays at 0.2 × 0.5 =
  // 0.1.
  const atVolume = <T extends { volume: number }>(effect: T): T => ({ ...effect, volume: effect.volume * share })
  if (soundId === 'applause') playEffect(atVolume(applause), applauseSource, applauseFilter)
  else playTone(atVolume(tones[soundId] ?? chime))
}
