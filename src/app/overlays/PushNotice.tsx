import { useEffect } from 'react';
import { AccessibilityInfo, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { colors } from '@/ui/theme/colors';
import { overlayShadow } from '@/ui/theme/overlayShadow';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

const SHOWN = 3000;

/** Shows what pushes tell while the app is in front, one after the other, without interrupting what the user does. */
export function PushNotice() {
  const dispatch = useAppDispatch();
  const notice = useAppSelector(({ user }) => (user.onCall ? undefined : user.notices[0]));
  const { top } = useSafeAreaInsets();
  useEffect(() => {
    if (!notice) return undefined;
    // The other platforms read out what changes in a live region.
    if (Platform.OS === 'ios')
      AccessibilityInfo.announceForAccessibilityWithOptions(`${notice.heading} ${notice.body}`, { queue: true });
    const timer = setTimeout(() => dispatch(userActions.closeNotice()), SHOWN);
    return () => clearTimeout(timer);
  }, [notice, dispatch]);

  return (
    <View style={[styles.place, { top: top + 8 }]} role="status" aria-live="polite">
      {notice ? (
        // A press goes to what one sees, not to a button beneath.
        <Pressable
          accessible={false}
          focusable={false}
          onPress={() => dispatch(userActions.closeNotice())}
          style={styles.box}
        >
          {notice.heading ? (
            <MirunText type="semibold" style={textStyles.strong}>
              {notice.heading}
            </MirunText>
          ) : null}
          {notice.body ? (
            <MirunText numberOfLines={3} style={textStyles.body}>
              {notice.body}
            </MirunText>
          ) : null}
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the dialogs, too.
  place: { position: 'absolute', left: 8, right: 8, zIndex: 200, alignItems: 'center', pointerEvents: 'box-none' },
  box: {
    width: '100%',
    maxWidth: 450,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    borderLeftWidth: 6,
    borderColor: colors.teal,
    backgroundColor: colors.white,
    ...overlayShadow,
  },
});
