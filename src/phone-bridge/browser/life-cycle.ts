/** The events of a phone, as the native shell raises them. */
export function raise(event: 'pause' | 'resume' | 'backbutton') {
  document.dispatchEvent(new Event(event));
}

/**
 * Another app comes to the front for a while. The phone changes over a moment after the call, so a caller may start to
 * wait for the pause right after it.
 */
export async function inOtherApp<T>(visit: () => Promise<T>): Promise<T> {
  await new Promise((resolve) => setTimeout(resolve));
  raise('pause');
  try {
    return await visit();
  } finally {
    raise('resume');
  }
}
