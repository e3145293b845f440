import { daysAgo } from './framework/days';
import { operation } from './framework/operation';

const medicines: [userId: number, drugName: string, times: string[]][] = [
  [1001, '他克莫司胶囊', ['08:00', '20:00']],
  [1001, '苯磺酸氨氯地平片', ['08:00']],
  [1002, '二甲双胍缓释片', ['07:00', '18:00']],
];

export const medicineReminderOperations = [
  operation('PUT', 'k', 'treatmentRemind/read/findMessageRemindByRecMainId', (_params, { account }) => {
    const nextDays = [-1, -2, -3].map(daysAgo);
    const own = medicines.filter(([userId]) => userId === account.userId);
    const list = own.flatMap(([, drugName, times]) =>
      nextDays.flatMap((day) => times.map((time) => ({ drugName, remindTime: `${day} ${time}:00` }))),
    );
    return { list };
  }),
];
