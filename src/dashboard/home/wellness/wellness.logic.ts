import type { Execution } from '@/core/api/residentApi';
import type { Reminder } from '@/core/records/reminders';

/** Families see the checks that they can be told about. */
export const visibleChecks = (checks: readonly Reminder[], staff: boolean) =>
  staff ? checks : checks.filter(({ disabled, notification_receipts }) => !disabled && notification_receipts);

/** Later entries replace earlier ones. */
export const lastRuns = (executions: readonly Execution[]): Record<string, Execution> =>
  Object.fromEntries(executions.map((execution) => [execution.reminder_id, execution]));

/** When the check began that nobody has answered yet. */
export const pendingSince = ({ last_exec_time }: Reminder, lastRun: Execution | undefined) =>
  last_exec_time && !lastRun?.acked ? last_exec_time : undefined;

export const convertMinutesToHM = (minutes: number) => `${Math.floor(minutes / 60)} hour, ${minutes % 60} min`;
