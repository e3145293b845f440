/** Called once before the app starts: where no native shell has provided a phone, the browser stands in for one. */
export async function loadPhoneBridge(): Promise<void> {
  if (window.phoneBridge) return;
  const { installPhoneStandIn } = await import('./browser/phone-stand-in');
  installPhoneStandIn();
}
