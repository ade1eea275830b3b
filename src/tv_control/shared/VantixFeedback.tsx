/*
 * Connects the thumbs dialog to the store, the server and the feedback screen. The store holds two
 * flags: `visible` for the question and `success` for the thanks, and each is cleared by a timer
 * of its own here. A thumb up is sent directly, while a thumb down and the link both lead to the
 * feedback screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { clientApi } from '@/core/api/clientApi';
import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { ProgressPopup } from '@/ui/popups/ProgressPopup';

import { ThumbsFeedbackDialog } from './ThumbsFeedbackDialog';

const { updateShowVantixFeedback: show } = navigationActions;
const hide = () => dispatch(show({ visible: false }));

/**
 * Milliseconds: how long the question stays, how long the thanks stay, and how long a thumb down
 * is seen before the screen changes.
 */
const ASKED = 5000;
const THANKED = 4000;
const SEEN = 1000;

interface Props {
  residentId: Id;
  /** Covers the screen until the answer was sent. */
  cover: (work: Promise<unknown>) => Promise<unknown>;
}

/** Asks after a live view how it was, and thanks for the feedback given. Lies over the screen that one comes back to. */
export function VantixFeedback({ residentId, cover }: Props) {
  const { visible, success } = useAppSelector(({ navigation }) => navigation.showVantixFeedback);
  // A call may have been opened over this screen meanwhile.
  const focused = useIsFocused();
  // Counts from the moment `visible` turns true, and a press doesn't restart it: a thumb up after
  // 2 seconds leaves its thanks up for the remaining 3.
  useEffect(() => {
    if (!visible) return;
    const timer = setTimeout(hide, ASKED);
    return () => clearTimeout(timer);
  }, [visible]);
  useEffect(() => {
    if (!success) return;
    const timer = setTimeout(() => dispatch(show({ success: false })), THANKED);
    return () => clearTimeout(timer);
  }, [success]);

  // Hides the question first, so it isn't still open when one comes back.
  const explain = (params?: { showReasons: true }) => {
    hide();
    navigateTo('VANTIX_FEEDBACK_SCREEN', params);
  };
  const praise = { resident_id: residentId, feature_name: 'vantix', reasons: 'upvoted', comment: 'upvoted' };
  return (
    <>
      <ThumbsFeedbackDialog
        isVisible={visible && focused}
        onThumbsup={() => void cover(clientApi.submitFeedbackWithoutRating(praise))}
        onThumbsdown={() => {
          // Taken at the press and asked again a second later, so someone who has moved on by then
          // isn't pulled to the feedback screen.
          const isHere = rememberPlace();
          setTimeout(() => isHere() && explain({ showReasons: true }), SEEN);
        }}
        onFeedback={() => explain()}
        onClose={hide}
      />
      <ProgressPopup visible={success} type="success" bodyTxt="Thanks for your feedback!" />
    </>
  );
}
