import { fileURLToPath } from 'node:url'
import tailwindcss from '@tailwindcss/vite'
import react from '@vitejs/plugin-react'
import { defineConfig } from 'vitest/config'

const src = fileURLToPath(new URL('./src', import.meta.url))
const dist = process.env.QUORVANE_DIST ?? 'dist' // several builds of one work tree can stand beside each other

export default defineConfig(({ isSsrBuild }) => ({
  resolve: { alias: { '@': src } },
  plugins: [react({ compiler: { logDiagnostics: true } }), tailwindcss()],
  build: isSsrBuild ? { outDir: `${dist}/server`, copyPublicDir: false, target: 'node20' } : { outDir: `${dist}/page`, target: 'es2022' },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'server/**/*.test.ts'],
    environment: 'jsdom',
    restoreMocks: true,
    setupFiles: ['src/core/testing/patience.ts'],
    testTimeout: 30_000,
  },
}))
