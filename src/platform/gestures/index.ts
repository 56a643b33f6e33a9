// Needed for the navigators' swipe gestures. On phones, this import has to run before all others.
import 'react-native-gesture-handler';
