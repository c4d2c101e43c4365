test('the URLs of the servers may be set with a slash at the end', async () => {
  process.env.EXPO_PUBLIC_SANDBOX_URL = '';
  process.env.EXPO_PUBLIC_USER_API = 'https://user.example/';
  process.env.EXPO_PUBLIC_BETA_HOST = 'https://beta.example/';
  const { servers } = await import('./config');
  expect(servers.user.url).toBe('https://user.example');
  expect(servers.event.url).toBe('https://beta.example:5000');
});
