import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { type ComponentType, useEffect } from 'react';
import { ResetStack } from '#/navigation/navigationRef';
import { commonOptions } from '#/navigation/pageOptions';
import { useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';

export interface ClassicPage {
  name: string;
  component: ComponentType;
  options?: NativeStackNavigationOptions;
  /** Only opened from another page of the stack, not by its address. */
  isLaterStep?: boolean;
  /** Only opens if its address names a film or series. */
  needsTitle?: boolean;
}

const Stack = createNativeStackNavigator<ParamListBase>();

/**
 * Shows pages of earlier releases at addresses such as "/classic/Login" and "/classic/Player/movies/7". Unknown
 * addresses lead to the home page.
 */
export function ClassicStack({ pages }: { pages: ClassicPage[] }) {
  const { page, contentType, contentId } = useRouteParams<'SideDoor'>();
  const first = pages.find(
    ({ name, isLaterStep, needsTitle }) =>
      name === page && !isLaterStep && (contentId || !needsTitle),
  )?.name;

  useEffect(() => {
    if (!first) ResetStack(routeNames.HOME_SCREEN);
  }, [first]);

  if (!first) return null;
  return (
    <Stack.Navigator initialRouteName={first} screenOptions={commonOptions}>
      {pages.map(({ name, component, options }) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          options={options}
          initialParams={name === first ? { contentType, contentId } : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}
