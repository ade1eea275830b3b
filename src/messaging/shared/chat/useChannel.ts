import { useCallback, useEffect, useRef, useState } from 'react';

import { clientApi } from '@/core/api/clientApi';
import { useHearing } from '@/core/http/useHearing';

/** The socket room in which the user's texts and receipts are said. `find` asks once more when it isn't known. */
export function useChannel() {
  const [state, setState] = useState<{ channel?: string; failed: boolean }>({ failed: false });
  const asked = useRef<Promise<string | undefined>>(undefined);

  const find = useCallback(() => {
    asked.current ??= clientApi.getChannel().then((answer) => {
      const channel = answer.ok && answer.data.channel ? `user_channel_${answer.data.channel}` : undefined;
      if (!channel) asked.current = undefined;
      setState({ channel, failed: !channel });
      return channel;
    });
    return asked.current;
  }, []);
  useEffect(() => void find(), [find]);
  useHearing(() => state.failed && find(), { missing: state.failed });
  return { ...state, find };
}
