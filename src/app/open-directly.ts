import { settings } from '@core/environment/settings';
import type { AppNavController } from '@core/navigation/app-nav-controller';

declare global {
  interface Window {
    /** Opens and closes pages from the console and from tests. Missing in production builds. */
    appNavCtrl?: AppNavController;
  }
}

/** Opens the page that the web address asks for, `?open=<address>&params=<json>`, above the home. */
export async function openDirectly(appNavCtrl: AppNavController): Promise<void> {
  if (settings.environment.production) return;
  window.appNavCtrl = appNavCtrl;
  const query = new URLSearchParams(location.search);
  const address = query.get('open');
  if (address) await appNavCtrl.push(address, JSON.parse(query.get('params') || '{}'));
}
