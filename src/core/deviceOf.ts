/*
 * Names the browser and system in a user agent by the first pattern that fits, so the order of
 * both tables counts.
 */
import type { AccountSession } from './records'

type Device = Pick<AccountSession, 'deviceName' | 'deviceType' | 'platform' | 'browser' | 'os'>

/**
 * An iPhone also says 'like Mac OS X' and Android also says 'Linux', so the narrower names come
 * first.
 */
const systems = [
  [/Windows/i, 'Windows', 'windows', 'desktop'],
  [/iPhone|iPad/i, 'iOS', 'ios', 'mobile'],
  [/Macintosh|Mac OS/i, 'macOS', 'macos', 'desktop'],
  [/Android/i, 'Android', 'android', 'mobile'],
  [/Linux/i, 'Linux', 'linux', 'desktop'],
] as const
/**
 * Edge also says Chrome and Safari, and Chrome also says Safari.
 */
const browsers = [
  [/Edg\//, 'Microsoft Edge'],
  [/Firefox\//, 'Firefox'],
  [/Chrome\//, 'Chrome'],
  [/Safari\//, 'Safari'],
] as const

/** What a browser tells about the device that it runs on. */
export function deviceOf(userAgent: string): Device {
  // An unknown system counts as a Linux desktop.
  const [, os, platform, deviceType] = systems.find(([test]) => test.test(userAgent)) ?? systems[4]
  const browser = browsers.find(([test]) => test.test(userAgent))?.[1] ?? 'Browser'
  return { deviceName: `${browser} on ${os}`, deviceType, platform, browser, os }
}
