import { useNavigation } from '@react-navigation/native';
import { use, useRef, useState } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { dashboardApi } from '@/core/api/dashboardApi';
import { reminderApi } from '@/core/api/reminderApi';
import { ask } from '@/core/dialogs/ask';
import type { Edits } from '@/core/forms/editsOf';
import { useAnswerOnce } from '@/core/http/useAnswer';
import type { NewReminder } from '@/core/records/reminderDraft';
import { staffToPick } from '@/core/records/staffToPick';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';

import { type NotifyDefault, requestOf } from '../draft/draft.logic';
import { FlowContext } from '../draft/flow';
import type { Parts } from '../draft/parts.logic';
import { deleteReminder, editsOfReminder, saveReminder, senderNow } from '../draft/saveReminder';
import type { StepProps } from '../draft/step';
import { toFirst } from '../draft/toFirst';
import { subscribersIn } from '../shared/audience/audience.logic';
import { kindOf } from '../shared/titles';

type Props = Pick<StepProps, 'draft' | 'patch'>;
const nothing = { ok: true as const, data: {} };

/** The audience of a stored reminder. What is chosen before it comes holds. */
function useAudience({ draft, patch }: Props) {
  const { id = '', audienceKnown } = draft;
  return useAnswerOnce(async () => {
    if (audienceKnown) return nothing;
    const answer = await reminderApi.listReminderSubscribers({ reminder_id: id, version: 2 });
    if (answer.ok && !getState().reminder.newPublicReminder?.audienceKnown)
      patch({ selectedSubscribers: subscribersIn(answer.data), audienceKnown: true });
    return answer;
  });
}

/** Who can be chosen for the reports of a wellness check. */
function useAccounts({ draft, patch }: Props) {
  useAnswerOnce(async () => {
    if (draft.type !== 'wellness') return nothing;
    const answer = await dashboardApi.facilityAllAdmins(getState().user.selectedCommunityId ?? '');
    if (answer.ok) {
      const accounts = staffToPick(answer.data.admins).map(({ user_detail: { email = '', name } }) => ({
        id: email,
        name: name || email,
        email,
      }));
      patch({ remReportAdminOpts: accounts });
    }
    return answer;
  });
}

export function useReview({ draft, patch }: Props) {
  const navigation = useNavigation();
  const { busy, cover } = useBusy();
  const [asksWhom, setAsksWhom] = useState(false);
  const staff = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  const { slot } = use(FlowContext);
  const audience = useAudience({ draft, patch });
  const [opened] = useState(draft);
  const before = {
    ...opened,
    selectedSubscribers: opened.audienceKnown ? opened.selectedSubscribers : subscribersIn(audience.data ?? {}),
  };
  const written = (one: NewReminder) => JSON.stringify(requestOf(one, senderNow()));
  useUnsaved(written(draft) !== written(before));
  const edits = useRef<Edits<Parts>>(undefined);
  useAccounts({ draft, patch });
  /** Who writes another one by now stays with it. */
  const leave = () => {
    if (getState().reminder[slot]?.key === draft.key) toFirst(navigation);
  };

  const finish = async (whole: NewReminder, notify: NotifyDefault = 'Me') => {
    setAsksWhom(false);
    const sender = senderNow(notify);
    edits.current ??= editsOfReminder(before, sender);
    await cover(saveReminder(whole, edits.current, sender, leave));
  };
  const submit = (whole: NewReminder) => {
    if (draft.type === 'personal' && draft.mode === 'create' && !staff) setAsksWhom(true);
    else return finish(whole);
    return undefined;
  };
  const remove = async () => {
    const kind = kindOf(draft.type);
    const answer = await ask({
      id: 'deleteReminderV2',
      data: draft.id,
      heading: `Delete ${kind}?`,
      body: [`Are you sure you want to delete this ${kind}?`],
      submitTxt: `Delete ${kind}`,
      cancelTxt: 'Cancel',
      version: 2,
    });
    if (!answer) return;
    if (await cover(deleteReminder(draft))) leave();
  };
  return { busy, audience, submit, finish, remove, asksWhom, dontAsk: () => setAsksWhom(false) };
}
