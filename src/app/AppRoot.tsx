import { Text, View } from 'react-native';

export const AppRoot = () => (
  <View>
    <Text>ルマデックス</Text>
  </View>
);
