import { StyleSheet, View } from 'react-native';

import { tAuth } from '@/translations';
import { Caption, Paragraph } from '@/view/components/typography';
import { margin } from '@/view/sizes';
import { lightTheme } from '@/view/theme';

const { text } = lightTheme.colors;

/** What somebody needs to know before the first sign-in. */
export const SignInHelp = () => (
  <View>
    <Paragraph bold color={text}>
      {tAuth('Sign In')}
    </Paragraph>
    <Paragraph color={text}>
      {tAuth(
        'If you have already registered as a member of Lumadex, please use the app by entering the ID and password used to log in to the Lumadex member site from "Login". In the following cases, you will need to log in again.',
      )}
    </Paragraph>
    <Caption color={text} style={styles.text}>
      {tAuth(
        'When the app has not been used for 3 months or more, when the password has been changed, etc.',
      )}
    </Caption>
    <Paragraph bold color={text}>
      {tAuth('New member registration free')}
    </Paragraph>
    <Paragraph color={text} style={styles.text}>
      {tAuth(
        'If you have not registered as a member of Lumadex, please register as a member from New Member Registration Free. After completing the membership registration, you will be able to use the services of this application.',
      )}
    </Paragraph>
    <Paragraph bold color={text}>
      {tAuth('Precautions when using')}
    </Paragraph>
    <Paragraph color={text}>
      {tAuth(
        'From the viewpoint of preventing unauthorized use, points exchange is restricted for 3 days for customers who log in from a new terminal. We apologize for any inconvenience, and thank you for your understanding.',
      )}
    </Paragraph>
  </View>
);

const styles = StyleSheet.create({ text: { marginBottom: margin.vertical.lg } });
