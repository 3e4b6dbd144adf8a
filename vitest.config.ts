import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,local-cloud,tools,test}/**/*.test.ts'],
    testTimeout: 30_000,
    hookTimeout: 60_000,
    pool: 'forks',
    // Real pages on a crowded machine: a second try there, none on a developer's own.
    retry: process.env.CI ? 1 : 0,
  },
});
