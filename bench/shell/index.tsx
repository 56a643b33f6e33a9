import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/** Returns a navigator with these screens. The navigators are nested as in the app. */
const nest = (
  create: typeof createStackNavigator | typeof createDrawerNavigator,
  screens: Record<string, ComponentType>,
) => {
  const { Navigator, Screen } = create() as ReturnType<typeof createStackNavigator>;
  const Nested = () => (
    <Navigator screenOptions={{ headerShown: 'Home' in screens }}>
      {Object.entries(screens).map(([name, component]) => (
        <Screen key={name} name={name} component={component} />
      ))}
    </Navigator>
  );
  return Nested;
};

const Home = () => (
  <View style={styles.fill}>
    <Text>Nothing</Text>
  </View>
);

const HomeStack = nest(createStackNavigator, { Home });
const Tabs = nest(createBottomTabNavigator as never, { HomeStack });
const Drawer = nest(createDrawerNavigator, { Tabs });
const Main = nest(createStackNavigator, { Drawer });
const Root = nest(createStackNavigator, { Main });

/** An app with navigators and a blank screen. All times are compared with its times. */
const Shell = () => (
  <SafeAreaProvider>
    <NavigationContainer>
      <Root />
    </NavigationContainer>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });

registerRootComponent(Shell);
