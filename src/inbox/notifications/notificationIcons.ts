import { AtSign, Bell, Gamepad2, type LucideIcon, MessageCircle } from 'lucide-react'
import type { Notification } from '@/core/records'

export const notificationIcons: Record<Notification['type'], LucideIcon> = {
  mention: AtSign,
  activity: Gamepad2,
  reply: MessageCircle,
  other: Bell,
}
