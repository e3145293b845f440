import { inject } from '@angular/core';
import { untilClosed } from '@core/navigation/until-closed';
import { planPeriodOf } from '@shared/health-record/dosing';
import type { TreatmentItem } from '@shared/health-record/server/treatment.server';
import { catchError, of, tap } from 'rxjs';
import { HealthAssistantServerApis } from '../../../health-assistant/health-assistant.server';
import { type MedicinePlans, ReminderSwitch } from '../../../health-assistant/reminder';

interface MissingReminder {
  /** Resolves once it is clear what is said, also where the plans do not come. */
  isKnown: Promise<unknown>;
  of(item: TreatmentItem): string;
}

/**
 * For the editor of the own medicines: says of one that the phone does not call to it, since no plan has times for how often
 * it is taken. Says nothing before the plans are known.
 */
export function missingReminder(): MissingReminder {
  const server = inject(HealthAssistantServerApis);
  let plans: MedicinePlans | null = null;
  const isKnown = untilClosed()(
    server.getRemindReadList().pipe(
      catchError(() => of(null)),
      tap((known) => (plans = known)),
    ),
  );

  const textOf = (item: TreatmentItem) => {
    const period = planPeriodOf(item);
    if (!plans || !period) return '';
    if (Number(plans.remindSwitch) !== ReminderSwitch.On) return '用药提醒已关闭，手机不会响铃';
    const [frequencyUnit, frequency] = period;
    const isThere = plans.list?.some(
      (plan) => plan.frequencyUnit === frequencyUnit && Number(plan.frequency) === frequency,
    );
    return isThere ? '' : '手机还不提醒这种药。保存后，请在“健康助手”的“用药提醒”里添加提醒';
  };
  return { isKnown, of: textOf };
}
