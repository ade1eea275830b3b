import { useNavigation } from '@react-navigation/native';
import { type ComponentType, use, useEffect, useState } from 'react';

import { ask } from '@/core/dialogs/ask';
import type { NewReminder } from '@/core/records/reminderDraft';
import { useInView } from '@/core/routes/useInView';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';

import { type Flow, FlowContext } from './flow';
import { toFirst } from './toFirst';

export interface StepProps {
  draft: NewReminder;
  patch: (fields: Partial<NewReminder>) => void;
  /** Where the steps stand in this stack. */
  steps: Flow['steps'];
  /** Opened from the review to change one thing: it leads back there. */
  ofReview: boolean;
  /** Leaves the flow, if the user wants to. */
  leave: () => void;
  back: () => void;
}

/** A screen that changes the reminder being written. When another one is written meanwhile, the list is shown instead. */
export function step(Screen: ComponentType<StepProps>) {
  return function Step() {
    const { slot, patch, steps } = use(FlowContext);
    const { ref } = useRouteParams('REMINDER_CREATE_V2');
    const navigation = useNavigation();
    const current = useAppSelector(({ reminder }) => reminder[slot]);
    const [key] = useState(current?.key);
    const draft = current?.key === key ? current : null;
    const inView = useInView();
    useEffect(() => {
      if (inView && !draft) toFirst(navigation);
    }, [draft, inView, navigation]);

    if (!draft) return null;
    const ofReview = ref === 'review';
    const exit = async () => {
      const answer = await ask({
        id: 'exitNewReminder',
        heading: 'You will lose your progress if you exit now.',
        body: ['Are you sure you want to exit?'],
        submitTxt: 'Exit',
        cancelTxt: 'Cancel',
        version: 2,
      });
      if (answer) toFirst(navigation);
    };
    return (
      <Screen
        draft={draft}
        patch={(fields) => patch({ key, ...fields })}
        steps={steps}
        ofReview={ofReview}
        back={navigation.goBack}
        leave={() => (ofReview ? navigation.goBack() : void exit())}
      />
    );
  };
}
