interface ShownState {
  text: string;
  /** Classes of the badge; none for what nobody has tried yet. */
  look: string;
}

const notVerified = { text: '未认证', look: '' };
const verified = { text: '已认证', look: 'badge hue-blue' };
const failed = { text: '认证失败', look: 'badge hue-rose' };

type Sent = number | string | undefined;

/** Of the checks that a machine makes at once. */
export function fetchState(value: Sent): ShownState {
  const states: Record<string, ShownState | undefined> = { '-1': notVerified, 1: verified };
  return states[String(value)] ?? failed;
}

/** Of the photo that somebody looks at. */
export function fetchManualState(value: Sent): ShownState {
  const underReview = { text: '认证中', look: 'badge hue-green' };
  const states: Record<string, ShownState | undefined> = { '-1': notVerified, 1: underReview, 2: verified, 3: failed };
  return states[String(value)] ?? { text: '', look: '' };
}
