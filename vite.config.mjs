import { readFileSync } from 'node:fs'
import { defineConfig } from 'vite'
import { openScenes } from './tools/scenes.mjs'

const { version } = JSON.parse(readFileSync(new URL('package.json', import.meta.url), 'utf8'))

/** Each kind of file has its folder, and each name a hash, so that a server may let browsers keep them for ever. */
const folder = (name) => (name.endsWith('.css') ? 'css' : /\.(woff2|txt)$/.test(name) ? 'fonts' : 'assets')

/** App shells open the page as a file, where browsers refuse modules, and whatever asks for `crossorigin`. */
const plainTags = {
  name: 'plain-tags',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler: (page) => page.replace('type="module"', 'defer').replaceAll(' crossorigin', ''),
  },
}

export default defineConfig(({ mode }) => ({
  // Relative addresses: the page may lie in any folder, or inside an app.
  base: './',
  plugins: [openScenes(), plainTags],
  define: {
    'import.meta.env.APP_VERSION': JSON.stringify(version),
    // A release carries "0": the testers' tools can't be reached.
    'import.meta.env.APP_DEV': JSON.stringify(mode === 'production' ? '0' : '1'),
  },
  build: {
    // Phones that were never updated play too: `src/lent.ts` lends them what the language has learned since.
    target: 'es2021',
    cssTarget: ['chrome88', 'ios14.5'],
    assetsInlineLimit: 0,
    cssCodeSplit: false,
    // The page is one script, however large: browsers refuse modules in a page that was opened as a file.
    chunkSizeWarningLimit: Infinity,
    rollupOptions: {
      output: {
        format: 'iife',
        strict: true,
        entryFileNames: 'js/[name]-[hash].js',
        assetFileNames: ({ names }) => `${folder(names[0] ?? '')}/[name]-[hash][extname]`,
      },
    },
  },
}))
