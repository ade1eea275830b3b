import { useCallback, useState } from 'react';

import type { ServerResponse } from './serverResponse';

interface ApiState<Data> {
  response: ServerResponse<Data> | null;
  error: boolean;
  errMsg: string | null;
  loading: boolean;
}

const textFor = (status?: number) =>
  status === 401
    ? 'Invalid Session. Please sign out and sign in again.'
    : 'Error connecting to the servers. Please contact admin.';

/**
 * A request that a press starts, with what the screen shows meanwhile and afterwards; what it needs from the start comes by
 * `useAnswer`. Of two at once, the last to end is shown.
 */
export function useApi<Data, Arguments extends unknown[]>(
  api: (...values: Arguments) => Promise<ServerResponse<Data>>,
) {
  const [state, setState] = useState<ApiState<Data>>({ response: null, error: false, errMsg: '', loading: false });
  const request = useCallback(
    async (...values: Arguments) => {
      setState({ response: null, error: false, errMsg: null, loading: true });
      const response = await api(...values);
      setState({
        response,
        error: !response.ok,
        errMsg: response.ok ? null : textFor(response.status),
        loading: false,
      });
    },
    [api],
  );
  return { ...state, request };
}
