/*
 * Plays the tone for a moment of a call through playSignal(), and only logs it when the browser
 * cannot.
 */
import { playSignal, type Signal } from './playSignal'

/**
 * Opposite moments mirror each other: "mute" falls from 400 to 300 hertz, "unmute" rises back.
 */
const signals = new Map<string, Signal>([
  ['deafen', { from: 500, to: 250, turn: 0.2, glide: 'exponential', volume: 0.15, length: 0.22 }],
  ['undeafen', { from: 250, to: 500, turn: 0.2, glide: 'exponential', volume: 0.15, length: 0.22 }],
  ['mute', { from: 400, to: 300, turn: 0.15, glide: 'linear', volume: 0.15, length: 0.18 }],
  ['unmute', { from: 300, to: 400, turn: 0.15, glide: 'linear', volume: 0.15, length: 0.18 }],
  ['message', { from: 600, to: 900, turn: 0.1, glide: 'exponential', volume: 0.15, length: 0.15 }],
])
/**
 * With no second frequency it stays at 520 hertz throughout.
 */
const blip: Signal = { from: 520, volume: 0.1, length: 0.1 }

/** What a call sounds like at such a moment; most moments share one short signal. */
export function playCallSoundPreview(kind: string): void {
  try {
    playSignal(signals.get(kind) ?? blip)
  } catch (failure) {
    console.debug('Preview sound error', failure)
  }
}
