import { useEffect } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { OverlayPage } from '../overlays/OverlayPage';
import { useSizeClass } from '../widgets/useSizeClass';
import { answerPopup } from './answerPopup';
import { MirunPopup } from './MirunPopup';
import { MirunPopupV2 } from './MirunPopupV2';
import { MirunStatusPopup } from './MirunStatusPopup';

/** Draws the app's one popup. */
export function PopupLayer() {
  const popup = useAppSelector(({ user }) => user.popupAlert);
  const dispatch = useAppDispatch();
  const size = useSizeClass();

  useEffect(() => {
    Keyboard.dismiss();
    if (!popup?.duration) return undefined;
    const timer = setTimeout(() => dispatch(userActions.closePopupAlert()), popup.duration);
    return () => clearTimeout(timer);
  }, [popup, dispatch]);

  if (!popup) return null;
  // The time is kept here, where it also takes the dimmed backdrop away.
  const { duration: _, ...content } = popup;
  const close = () => dispatch(userActions.closePopupAlert());
  const wide = [size === 'xs' ? styles.phone : styles.wide, popup.style];
  const words = [popup.heading, ...(popup.body ?? [])].filter(Boolean).join(' ').replaceAll('•', ' ');
  const narrow = size === 'xs' || size === 'sm' ? styles.narrow : styles.wide;
  return (
    <OverlayPage layer="popup" label={words} onClose={() => answerPopup({ type: 'cancel', id: popup.id })}>
      {popup.statusVersion ? (
        <MirunStatusPopup {...content} style={wide} />
      ) : popup.version === 2 ? (
        <MirunPopupV2 {...content} style={wide} onClose={close} />
      ) : (
        <MirunPopup {...content} style={narrow} onClose={close} />
      )}
    </OverlayPage>
  );
}

const styles = StyleSheet.create({
  phone: { width: '90%' },
  wide: { width: 450 },
  narrow: { width: 311 },
});
