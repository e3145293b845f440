import type { Walks } from './phone';

export const communities: Walks = {};
