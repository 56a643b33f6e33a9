// The navigators' swipes. On phones it has to run before anything else does.
import 'react-native-gesture-handler';
