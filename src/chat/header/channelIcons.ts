export { channelIcons } from '@/ui/channelIcons'
