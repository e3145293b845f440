import { operation } from './framework/operation';

const medicines: [userId: number, drugName: string, hours: number[]][] = [
  [1001, '他克莫司胶囊', [8, 20]],
  [1001, '苯磺酸氨氯地平片', [8]],
  [1002, '二甲双胍缓释片', [7, 18]],
];
const daysAhead = 3;

/** Local time as the platform writes it: "2021-03-01 08:00:00". */
function timeText(day: number, hour: number): string {
  const now = new Date();
  const time = new Date(now.getFullYear(), now.getMonth(), now.getDate() + day, hour);
  const two = (part: number) => String(part).padStart(2, '0');
  return `${time.getFullYear()}-${two(time.getMonth() + 1)}-${two(time.getDate())} ${two(hour)}:00:00`;
}

export const medicineReminderOperations = [
  operation('PUT', 'k', 'treatmentRemind/read/findMessageRemindByRecMainId', (_params, { account }) => ({
    list: medicines
      .filter(([userId]) => userId === account.userId)
      .flatMap(([, drugName, hours]) =>
        Array.from({ length: daysAhead }, (_, day) =>
          hours.map((hour) => ({ drugName, remindTime: timeText(day + 1, hour) })),
        ).flat(),
      ),
  })),
];
