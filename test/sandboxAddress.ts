/**
 * Jest loads this file before each test file, since the app reads its addresses when it loads. Its
 * workers run in parallel, so each gets its own port.
 */
export const port = 20_000 + (process.pid % 10_000);

process.env.EXPO_PUBLIC_SANDBOX_URL = `http://localhost:${port}`;
