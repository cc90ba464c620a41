import {
  Accessibility,
  Bell,
  CodeXml,
  EyeOff,
  Gamepad2,
  Languages,
  Layers,
  MessageSquareLock,
  Mic,
  Monitor,
  Palette,
  Plug,
  ShieldCheck,
  User,
  Users,
} from 'lucide-react'
import { lazy } from 'react'
import { untilLoaded } from '@/ui/untilLoaded'
import type { SettingsPageGroup } from './SettingsPage'

/** All pages, as the list shows them; each is loaded when it is opened: `Page: lazy(() => untilLoaded(() => import('…')))`. */
export const settingsPages: SettingsPageGroup[] = [
  {
    key: 'USER_SETTINGS',
    title: 'User Settings',
    pages: [
      {
        id: 'account',
        label: 'Account',
        icon: User,
        Page: lazy(() => untilLoaded(() => import('../account/AccountSettingsPage'))),
        sections: {
          'account-info': 'Account Info',
          'account-security': 'Password & Security',
          'account-status': 'Account Status',
          'account-family': 'Family Center',
        },
      },
      {
        id: 'account-family',
        label: 'Family Center',
        icon: Users,
        Page: lazy(() => untilLoaded(() => import('../family/FamilyCenterPage'))),
        isSubPage: true,
      },
      {
        id: 'privacy',
        label: 'Data & Privacy',
        icon: ShieldCheck,
        Page: lazy(() => untilLoaded(() => import('../privacy/DataPrivacyPage'))),
        sections: {
          'privacy-how-we-use': 'How Quorvane Uses My Data',
          'privacy-profile': 'Profile Privacy',
          'privacy-e2e': 'Enkripsi',
        },
      },
      {
        id: 'permissions',
        label: 'Messaging Permissions',
        icon: MessageSquareLock,
        Page: lazy(() => untilLoaded(() => import('../permissions/MessagingPermissionsPage'))),
        sections: {
          'permissions-content-filters': 'Content Filters',
          'permissions-spam-filters': 'Spam Filters',
          'permissions-direct-messages': 'Direct Messages',
          'permissions-friend-requests': 'Friend Requests',
          'permissions-connected-games': 'Connected Games',
        },
      },
      {
        id: 'notifications',
        label: 'Notifications',
        icon: Bell,
        Page: lazy(() => untilLoaded(() => import('../notifications/NotificationSettingsPage'))),
        sections: {
          'notifications-overview': 'Overview',
          'notifications-sounds': 'Sounds',
          'notifications-badges': 'Badges',
          'notifications-email': 'Email',
          'notifications-advanced': 'Advanced',
        },
      },
    ],
  },
  {
    key: 'APP_SETTINGS',
    title: 'App Settings',
    pages: [
      {
        id: 'voice',
        label: 'Voice & Video',
        icon: Mic,
        Page: lazy(() => untilLoaded(() => import('../voice/VoiceVideoSettingsPage'))),
        sections: {
          'voice-voice': 'Voice',
          'voice-camera': 'Camera',
          'voice-streaming': 'Streaming',
          'voice-sounds': 'Sounds',
          'voice-soundboard': 'Soundboard',
          'voice-advanced': 'Advanced',
        },
      },
      {
        id: 'appearance',
        label: 'Appearance',
        icon: Palette,
        Page: lazy(() => untilLoaded(() => import('../appearance/AppearanceSettingsPage'))),
        sections: {
          'appearance-theme': 'Theme',
          'appearance-app-icon': 'App Icon',
          'appearance-messages': 'Messages',
          'appearance-chat-box': 'Chat Box',
          'appearance-search': 'Search',
          'appearance-streamer-mode': 'Streamer Mode',
        },
      },
      {
        id: 'accessibility',
        label: 'Accessibility',
        icon: Accessibility,
        Page: lazy(() => untilLoaded(() => import('../accessibility/AccessibilitySettingsPage'))),
        sections: {
          'accessibility-text-readability': 'Text Readability',
          'accessibility-visual-density': 'Visual Density',
          'accessibility-color-contrast': 'Color & Contrast',
          'accessibility-reduced-motion': 'Reduced Motion',
          'accessibility-audio-screen-reader': 'Audio & Screen Reader',
        },
      },
      {
        id: 'system',
        label: 'System',
        icon: Monitor,
        Page: lazy(() => untilLoaded(() => import('../system/SystemSettingsPage'))),
        sections: {
          'system-general': 'General',
          'system-custom-keybinds': 'Custom Keybinds',
          'system-default-keybinds': 'Default Keybinds',
        },
      },
      {
        id: 'language',
        label: 'Language & Time',
        icon: Languages,
        Page: lazy(() => untilLoaded(() => import('../language/LanguageTimeSettingsPage'))),
      },
    ],
  },
  {
    key: 'GAMES_APPS',
    title: 'Games & Apps',
    pages: [
      {
        id: 'registered_games',
        label: 'Registered App',
        icon: Gamepad2,
        Page: lazy(() => untilLoaded(() => import('../apps/RegisteredAppsPage'))),
        sections: { 'registered-current-game': 'Current App', 'registered-added-games': 'Added Apps' },
      },
      {
        id: 'activity_privacy',
        label: 'Activity Privacy',
        icon: EyeOff,
        Page: lazy(() => untilLoaded(() => import('../apps/ActivityPrivacyPage'))),
        sections: {
          'activity-what-i-share': 'What Activity I Share',
          'activity-where-i-share': 'Where I Share Activity',
          'activity-joining': 'Activity Joining',
        },
      },
      {
        id: 'overlay',
        label: 'App Overlay',
        icon: Layers,
        Page: lazy(() => untilLoaded(() => import('../apps/AppOverlayPage'))),
        sections: {
          'overlay-overview': 'Overview',
          'overlay-widgets': 'Widgets',
          'overlay-voice-widget': 'Voice Widget',
          'overlay-notifications': 'Notifications',
        },
      },
      {
        id: 'connected_apps',
        label: 'Connected Apps',
        icon: Plug,
        Page: lazy(() => untilLoaded(() => import('../apps/ConnectedAppsPage'))),
        sections: { 'connected-connections': 'Connections', 'connected-authorized-apps': 'Authorized Apps' },
      },
    ],
  },
  {
    key: 'DEVELOPER_SETTINGS',
    pages: [
      {
        id: 'developer',
        label: 'Developer',
        icon: CodeXml,
        Page: lazy(() => untilLoaded(() => import('../developer/DeveloperSettingsPage'))),
      },
    ],
  },
]
