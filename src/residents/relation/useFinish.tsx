import { useState } from 'react';

import { handleNavigationGuard } from '@/accounts/shared/navigationGuard';
import { clientApi } from '@/core/api/clientApi';
import { navigateTo } from '@/core/routes/navigateTo';
import { session } from '@/core/session/session';
import { useAppSelector } from '@/core/store/appStore';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';

/** Ends the questions: back on the resident's home, or with the card that closes the first set-up. */
export function useFinish(ctx: 'res' | undefined) {
  const installed = useAppSelector(({ user }) => user.isSwitchSetupCompleteInThisFlow);
  const [complete, setComplete] = useState(false);
  const finish = () => {
    if (ctx !== 'res' || installed) return setComplete(true);
    navigateTo('RESIDENT_INDEX');
    void clientApi.profileSetupComplete();
  };
  return { finish, completion: <CompletionCard visible={complete} /> };
}

function CompletionCard({ visible }: { visible: boolean }) {
  const [loading, setLoading] = useState(false);
  const goOn = async () => {
    setLoading(true);
    await clientApi.profileSetupComplete();
    session.updateUser({ firstTime: false });
    await handleNavigationGuard();
  };
  return (
    <NoticeDialog
      isVisible={visible}
      picture="check_box_circle"
      heading="Your Profile is Complete"
      buttons={[{ title: 'Continue', loading, onPress: () => void goOn() }]}
    />
  );
}
