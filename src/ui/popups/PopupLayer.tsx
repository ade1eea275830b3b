import { useEffect } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { OfCall } from '../overlays/Overlay';
import { OverlayPage } from '../overlays/OverlayPage';
import { useSizeClass } from '../widgets/useSizeClass';
import { answerPopup } from './answerPopup';
import { MirunPopup } from './MirunPopup';
import { MirunPopupV2 } from './MirunPopupV2';
import { MirunStatusPopup } from './MirunStatusPopup';

/** What is raised in answer to a popup comes before the next one that waits, and a second tap doesn't hit that. */
const PAUSE = 500;

/** Draws the app's one popup. */
export function PopupLayer() {
  const popup = useAppSelector(({ user }) => user.popupAlert);
  const isNextDue = useAppSelector(({ user }) => !user.popupAlert && !user.onCall && user.waitingPopups.length > 0);
  const dispatch = useAppDispatch();
  const size = useSizeClass();

  useEffect(() => {
    if (popup) Keyboard.dismiss();
    if (!popup?.duration) return undefined;
    const timer = setTimeout(() => dispatch(userActions.closePopupAlert()), popup.duration);
    return () => clearTimeout(timer);
  }, [popup, dispatch]);
  useEffect(() => {
    if (!isNextDue) return undefined;
    const timer = setTimeout(() => dispatch(userActions.openNextPopup()), PAUSE);
    return () => clearTimeout(timer);
  }, [isNextDue, dispatch]);

  if (!popup) return null;
  // The time is kept here, where it also takes the dimmed backdrop away.
  const { duration: _, ...content } = popup;
  const close = () => dispatch(userActions.closePopupAlert());
  const wide = [size === 'xs' ? styles.phone : styles.wide, popup.style];
  const words = [popup.heading, ...(popup.body ?? [])].filter(Boolean).join(' ').replaceAll('•', ' ');
  const narrow = size === 'xs' || size === 'sm' ? styles.narrow : styles.wide;
  return (
    <OfCall value={popup.ofCall ?? false}>
      <OverlayPage layer="popup" label={words} onClose={() => answerPopup({ type: 'cancel', id: popup.id })}>
        {popup.statusVersion ? (
          <MirunStatusPopup {...content} style={wide} />
        ) : popup.version === 2 ? (
          <MirunPopupV2 {...content} style={wide} onClose={close} />
        ) : (
          <MirunPopup {...content} style={narrow} onClose={close} />
        )}
      </OverlayPage>
    </OfCall>
  );
}

const styles = StyleSheet.create({
  phone: { width: '90%' },
  wide: { width: 450 },
  narrow: { width: 311 },
});
