import type { VideoDoctorServer } from '../../src/common-modules/health-management/modules/video-doctor/video-doctor.server';
import { answersFor } from '../framework/operation';

const answerPlainly = answersFor<VideoDoctorServer>();

/** The video doctor's records stand inside `data`, beside a message. */
export const answer: typeof answerPlainly = (name, method, key, path, handle) => {
  const item = answerPlainly(name, method, key, path, handle);
  return { ...item, handle: (params, call) => ({ data: item.handle(params, call) }) };
};
