import {RefreshControl as NativeRefreshControl} from 'react-native';
import {theme} from '../theme/theme';
import type {RefreshControlProps} from './refreshControl.types';

/** Pull to refresh, for the `refreshControl` of a list. `useRefresh` gives it what it needs. */
export const RefreshControl = ({onRefresh, isOnColour = false, ...props}: RefreshControlProps) => (
  <NativeRefreshControl
    colors={[theme.brandPrimary]}
    tintColor={isOnColour ? theme.fill_base : theme.brandPrimary}
    {...props}
    onRefresh={() => onRefresh()}
  />
);
