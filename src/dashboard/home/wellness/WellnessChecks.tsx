import { Fragment, useState } from 'react';

import type { HomeSectionProps } from '@/core/residents/homeSection';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { PushNotificationPermissionDialog } from '@/ui/popups/PushNotificationDialogs';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

import { useWellnessChecks } from './useWellnessChecks';
import { visibleChecks } from './wellness.logic';
import { WellnessRow } from './WellnessRow';

/** The checks by which the community makes sure that the resident is well. */
export function WellnessChecks({ residentId, staff, refresh }: HomeSectionProps) {
  const name = useAppSelector(({ resident }) => residentSelector(resident, residentId)?.name ?? '');
  const { load, checks, runs, notified, toggleNotifyMe } = useWellnessChecks(residentId, refresh);
  const [pushHelpOpen, setPushHelpOpen] = useState(false);
  const shown = visibleChecks(checks, staff);
  if (load.loading || load.failed) {
    return (
      <Card>
        <MirunText role="heading" style={textStyles.card}>
          Wellness Check
        </MirunText>
        <LoadState part load={load} failed="The wellness checks can’t be loaded." />
      </Card>
    );
  }
  if (shown.length === 0) return null;
  return (
    <Card style={{ gap: 16 }}>
      {shown.map((check, index) => (
        <Fragment key={check.id}>
          {index ? <ListItemSeparator /> : null}
          <WellnessRow
            check={check}
            lastRun={runs[check.id]}
            staff={staff}
            residentId={residentId}
            residentName={name}
            notified={notified && Boolean(notified[check.id])}
            onPushAlert={() => setPushHelpOpen(true)}
            onToggleNotified={() => toggleNotifyMe(check)}
          />
        </Fragment>
      ))}
      <PushNotificationPermissionDialog visible={pushHelpOpen} onClose={() => setPushHelpOpen(false)} />
    </Card>
  );
}
