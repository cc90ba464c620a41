export { cva as createVariants, type VariantProps } from 'class-variance-authority'
