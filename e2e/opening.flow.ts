/*
 * Passes as soon as the app shows a first button.
 */
import { flow } from './flow';

flow('the app opens', async ({ page }) => {
  await page.getByRole('button').first().waitFor();
});
