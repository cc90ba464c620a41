export { FormProblem } from '@/ui/FormProblem'
