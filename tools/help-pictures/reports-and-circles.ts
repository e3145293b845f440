import type { Walks } from './phone';

export const reportsAndCircles: Walks = {};
