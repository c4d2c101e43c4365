// Jest's workers run side by side, each with a process id of its own.
export const port = 20_000 + (process.pid % 10_000);

process.env.EXPO_PUBLIC_SANDBOX_URL = `http://localhost:${port}`;
