/*
 * Holds the state of the feedback form and sends it. Topics and wording come from the server texts
 * and the dealers from the API, and together with the rating they decide what the screen offers. A
 * successful submission sets `sent`, from which `thanks` is derived; `finish` clears it and goes
 * back.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { clientApi } from '@/core/api/clientApi';
import { updateSeenFeature } from '@/core/community/appTexts';
import { tellNotSent } from '@/core/dialogs/tell';
import { useAnswer } from '@/core/http/useAnswer';
import { useOpenRecord } from '@/core/residents/openRecord';
import { useServerTexts } from '@/core/session/serverTexts';
import { getState } from '@/core/store/access';
import type { ThanksTexts } from '@/daily_checkin/shared/ThanksForFeedbackDialog';

interface FeedbackTexts {
  feedback_dialog?: { title?: string; question?: string };
  thanks_dialog?: ThanksTexts;
  /** Dealers whose customers are asked for a review. */
  review_dealers?: string[];
}
interface FeedbackTopic {
  id: string;
  value: string;
  greyout?: boolean;
}

/**
 * Only this rating can lead to the dealer's dialog; a 4 gets the ordinary thanks.
 */
const BEST = 5;

/** Feedback on the app, filed for the resident whose home is open. */
export function useGeneralFeedback() {
  const navigation = useNavigation();
  const residentId = useOpenRecord()?.id;
  const { texts: topics, loading: topicsLoading } = useServerTexts<FeedbackTopic[]>('general_feedback_regarding');
  const { texts } = useServerTexts<FeedbackTexts>('feedback');
  const { data: dealers } = useAnswer(() => clientApi.getSwitchDealers(residentId ?? ''), residentId);
  // 0 means that no star has been chosen yet, which is why `ready` asks for more than 0.
  const [rating, setRating] = useState(0);
  const [featureName, setFeatureName] = useState('');
  const [comments, setComments] = useState('');
  const [loading, setLoading] = useState(false);
  // Set only once the server has accepted the feedback, so a failed attempt leaves the form filled
  // in for another try.
  const [sent, setSent] = useState(false);

  useEffect(() => {
    // Read once on mount, so the cleanup goes by the flag as it stood when the screen opened. The
    // feature is marked as seen on leaving, whether or not feedback was sent.
    const isNew = getState().user.newFeatures?.feedback;
    return () => {
      if (isNew) void updateSeenFeature('feedback', 1);
    };
  }, []);

  const onSubmitHandle = async () => {
    setLoading(true);
    const answer = await clientApi.submitFeedback({
      residentId: residentId ?? '',
      featureName,
      reasons: '',
      comments,
      rating,
    });
    setLoading(false);
    if (answer.ok) setSent(true);
    else tellNotSent(answer, 'Your feedback was not sent. Please check your internet connection and try again.');
  };

  // The last dealer in the list is the one that counts; earlier ones have no say in which dialog
  // follows.
  const dealer = dealers?.data?.at(-1)?.dealer_channel ?? '';
  // Missing texts or a missing list count as no, which leads to the ordinary thanks.
  const isReviewDealer = texts?.review_dealers?.includes(dealer) ?? false;
  // Anything but an array, such as undefined during loading, becomes an empty list. `ready`
  // therefore has to check `topicsLoading` too, or "not loaded yet" would pass for "no topics".
  const offered = Array.isArray(topics) ? topics : [];
  return {
    topics: offered,
    /** Without topics to choose from, the feedback goes without one. */
    ready: rating > 0 && (featureName !== '' || (!topicsLoading && offered.length === 0)),
    hasTopics: topicsLoading || offered.length > 0,
    texts,
    rating,
    setRating,
    featureName,
    setFeatureName,
    comments,
    setComments,
    loading,
    onSubmitHandle,
    dealer,
    thanks: sent ? (isReviewDealer && rating === BEST ? ('dealer' as const) : ('thanks' as const)) : undefined,
    // Clearing `sent` makes `thanks` undefined and hides the dialog before the screen is left.
    finish: () => {
      setSent(false);
      navigation.goBack();
    },
  };
}
