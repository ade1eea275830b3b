import type { Lineup } from '@/core/api/dashboardApi';

interface Provider {
  /** As the community's record names it: "custom|" or "rovi|", and which. */
  lineup: string;
  name: string;
  description: string;
}

export const providerOf = ({ lineup_type, lineup }: Lineup): Provider => {
  if (lineup_type === 'custom_lineup') {
    const description = 'Use a community defined TV channel lineup.';
    return { lineup: `custom|${lineup.uuid}`, name: lineup.title ?? '', description };
  }
  const { id, system_name = '', channel_device, headend_name } = lineup.headend ?? {};
  return {
    lineup: `rovi|${id}_${channel_device}`,
    name: system_name,
    description: `Use ${headend_name} channel lineup.`,
  };
};
