import { AtSign, Gamepad2, type LucideIcon, MessageCircle } from 'lucide-react'

/** A service may know kinds that this page doesn't. */
export const notificationIcons = new Map<string, LucideIcon>([
  ['mention', AtSign],
  ['activity', Gamepad2],
  ['reply', MessageCircle],
])
