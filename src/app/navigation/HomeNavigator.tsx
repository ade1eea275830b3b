import { isUserAnAdmin } from '@/core/access/roles';
import type { ScreenProps } from '@/core/routes/area';
import type { RouteKey } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';
import { searchesResidentsSelector } from '@/core/store/user';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

/** Staff and families of several residents start with the list, the family of one resident with that resident. */
export function HomeNavigator({ Navigator }: ScreenProps) {
  const staff = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  const residents = useAppSelector(({ resident }) => resident.residents);
  const loaded = useAppSelector(({ status, user }) => Boolean(status.residentsStatus && user.moduleConfig));
  const searchesFirst = useAppSelector(searchesResidentsSelector);
  // Until the apartments are known, a link to one must find its route.
  const hasRooms = useAppSelector(({ room, status }) => room.apmts.length > 0 || !status.roomsStatus);

  if (!staff && !loaded) return <MirunLoadingView />;
  const only = !staff && residents.length === 1 ? residents[0] : undefined;
  const without: RouteKey[] = [...(only ? ['RESIDENTS' as const] : []), ...(hasRooms ? [] : ['ROOMS' as const])];
  return (
    <Navigator
      opensOn={only ? 'RESIDENT' : staff && searchesFirst ? 'RESIDENT_SEARCH' : 'RESIDENTS'}
      without={without}
      params={only && { RESIDENT: { resident_id: only.id } }}
    />
  );
}
