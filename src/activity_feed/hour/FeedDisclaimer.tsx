/*
 * Shows the feed's important text in a bordered banner with a close button. That button hides
 * nothing by itself: it opens a dialog with two ways out, and both take the banner away. Only the
 * one unlocked by the tick box also calls `updateSeenFeature`. The store decides whether the
 * banner may appear at all, local state what becomes of it afterwards.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { updateSeenFeature } from '@/core/community/appTexts';
import { useAppSelector } from '@/core/store/appStore';
import { CheckBoxItem } from '@/ui/lists/CheckBoxItem';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';

/** That the feed may miss something, until the user wants to read it no more. */
export function FeedDisclaimer() {
  // A missing `newFeatures` or a missing flag counts as not wanted, so nothing is drawn until the
  // user's record carries the flag.
  const wanted = useAppSelector(({ user }) => Boolean(user.newFeatures?.feed_disclaimer));
  const text = useAppSelector(({ activityFeed }) => activityFeed.activityInfo.activity_feed_important_text);
  // Lasts only as long as this component is mounted; after that the store's flag and text decide
  // again.
  const [hidden, setHidden] = useState(false);
  const [asking, setAsking] = useState(false);
  const [forGood, setForGood] = useState(false);
  if (!wanted || hidden || !text) return null;
  return (
    <View style={styles.banner}>
      <MirunText style={[textStyles.body, styles.text]}>{text}</MirunText>
      <MirunIcon
        name="close"
        size={48}
        width={24}
        height={24}
        iconColor={colors.remote_3}
        accessibilityLabel="Hide this message"
        onPress={() => {
          // Cleared before the dialog opens, so that the button for hiding permanently starts out
          // disabled.
          setForGood(false);
          setAsking(true);
        }}
      />
      <NoticeDialog
        isVisible={asking}
        heading="Do you want to hide this message permanently?"
        buttons={[
          {
            title: 'Hide message permanently',
            disabled: !forGood,
            onPress: () => {
              // Hides at once, without waiting for the answer. Returning null takes the dialog
              // away too, which is why `asking` needn't be set back.
              setHidden(true);
              void updateSeenFeature('feed_disclaimer', 1);
            },
          },
          { title: "Don't hide permanently", kind: 'quiet', onPress: () => setHidden(true) },
        ]}
      >
        <CheckBoxItem
          id="feed_disclaimer"
          name="Don't show this message again."
          selected={forGood}
          onValueChange={(_, chosen) => setForGood(chosen)}
        />
      </NoticeDialog>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: colors.remote_3,
  },
  text: { flex: 1, color: colors.remote_3 },
});
