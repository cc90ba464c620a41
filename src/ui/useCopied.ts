export { useCopied } from '@/ui/useCopied'
