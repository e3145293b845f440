import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

/** The specs take packages as they are, and know nothing of the names that tsconfig.json gives to places inside them. */
export default defineConfig({
  resolve: {
    alias: { '@ionic-parts': fileURLToPath(new URL('node_modules/@ionic/angular/dist/common', import.meta.url)) },
  },
});
