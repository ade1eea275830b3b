import { useAppSelector } from '@/core/store/appStore';
import { Overlay } from '@/ui/overlays/Overlay';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

/** Covers the app while the server is told that the user leaves. */
export function SigningOut() {
  const signingOut = useAppSelector(({ user }) => user.signingOut);
  return signingOut ? (
    <Overlay layer="progress" label="Signing out">
      <MirunLoadingView />
    </Overlay>
  ) : null;
}
