export { TextField } from '@/ui/TextField'
