import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,local-cloud,tools,test}/**/*.test.ts'],
    testTimeout: 30_000,
    hookTimeout: 60_000,
    pool: 'forks',
  },
});
