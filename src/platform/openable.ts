/** Links come from servers and messages too: nothing that runs code or starts any app may open. */
export const isOpenable = (url: string) => /^(https?|mailto|tel|sms):/i.test(url.trim());
