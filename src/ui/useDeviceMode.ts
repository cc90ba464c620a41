/*
 * Sorts the window's width into one of three device modes and keeps a component up to date with
 * it. The same reading serves the first render and each settled resize, so mode, flags and size
 * always belong together.
 */
import { useEffect, useState } from 'react'
import { BREAKPOINTS } from './tokens'

type DeviceMode = 'mobile' | 'tablet' | 'desktop'

type DeviceInfo = {
  deviceMode: DeviceMode
  isMobile: boolean
  isTablet: boolean
  isDesktop: boolean
  width: number
  height: number
}

/**
 * A width equal to a breakpoint belongs to the larger mode.
 */
export function getDeviceMode(width: number): DeviceMode {
  if (width < BREAKPOINTS.MOBILE) return 'mobile'
  return width < BREAKPOINTS.TABLET ? 'tablet' : 'desktop'
}

function readDevice(): DeviceInfo {
  // Rendering on a server has no window; 1280 by 800 then yields a desktop.
  const { innerWidth: width, innerHeight: height } = typeof window === 'undefined' ? { innerWidth: 1280, innerHeight: 800 } : window
  const deviceMode = getDeviceMode(width)
  return {
    deviceMode,
    isMobile: deviceMode === 'mobile',
    isTablet: deviceMode === 'tablet',
    isDesktop: deviceMode === 'desktop',
    width,
    height,
  }
}

/** Follows the window's size; a burst of resizes is one change, 50 ms after the last. */
export function useDeviceMode(): DeviceInfo {
  const [device, setDevice] = useState(readDevice)

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const onResize = () => {
      clearTimeout(timer)
      // The size is read when the timer fires, so the last one of a burst counts.
      timer = setTimeout(() => setDevice(readDevice()), 50)
    }
    window.addEventListener('resize', onResize)
    return () => {
      // A pending timer would otherwise still set state after unmounting.
      clearTimeout(timer)
      window.removeEventListener('resize', onResize)
    }
  }, [])

  return device
}
