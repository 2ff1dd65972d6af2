import type { Page } from '@playwright/test';

/** On phones it slides in; in the web app it is always there on a wide window. */
export async function openSideMenu(page: Page) {
  const menu = page.getByTestId('my-vesks-tab-button');
  const button = page.getByRole('button', { name: 'Menu', exact: true });
  await menu.or(button).filter({ visible: true }).first().waitFor();
  if (await button.isVisible()) await button.click();
  await menu.click({ trial: true });
}
