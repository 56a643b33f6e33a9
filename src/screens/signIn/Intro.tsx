import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { apiClients } from '@/api/apiClients';
import { NavigationService } from '@/platform/navigation';
import { Subheader } from '@/screens/common/Subheader';
import { domain } from '@/store/domain';
import { tAuth } from '@/translations';
import { ActiveButton } from '@/view/components/ActiveButton';
import { H5, Paragraph } from '@/view/components/typography';
import { UnderlineLinkedText } from '@/view/components/UnderlineLinkedText';
import { useDialogs } from '@/view/screen/useDialogs';
import { hd, margin, padding } from '@/view/sizes';

import { EntranceFrame } from './EntranceFrame';
import { SignInHelp } from './SignInHelp';

/** The first screen of somebody who isn't signed in. */
export const Intro = () => {
  const { agreedTermsOfUse } = useSelector(domain.selectors.appService.user.agreedTermsOfUse);
  const { tell } = useDialogs();

  const signIn = () =>
    NavigationService.navigate(agreedTermsOfUse === null ? 'PrivacyTerms' : 'CustomSignIn');

  const register = () =>
    NavigationService.navigate('SignUpWebView', {
      title: tAuth('New member registration'),
      // Web pages may still know a former member's session.
      webViewProps: {
        incognito: true,
        source: { uri: apiClients.userConfirm.getRegisterMemberUrl() },
      },
    });

  const showHelp = () =>
    void tell({ title: tAuth('Member login'), renderContent: () => <SignInHelp /> });

  return (
    <EntranceFrame>
      <View style={styles.content}>
        <Subheader onHelpPress={showHelp}>{tAuth('member login')}</Subheader>
        <Paragraph style={styles.text}>
          {tAuth(
            'Only those who are registered in Lumadex can use the services of this application.',
          )}
        </Paragraph>
        <Paragraph style={styles.text}>
          {tAuth(
            'Some services are restricted when you log in to the app for the first time. For details, please check the help at the top right of the screen.',
          )}
        </Paragraph>
        <H5 bold center style={styles.members}>
          {tAuth('Here are the members')}
        </H5>
        <ActiveButton
          label={tAuth('Sign In')}
          textComponent={H5}
          style={styles.button}
          onPress={signIn}
        />
        <UnderlineLinkedText onPress={register} style={styles.register}>
          {tAuth('Click here for new member registration free')}
        </UnderlineLinkedText>
      </View>
    </EntranceFrame>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: padding.horizontal.xl },
  text: { marginBottom: margin.vertical.lg },
  members: { marginTop: margin.vertical.md, marginBottom: margin.vertical.md },
  button: { minHeight: hd(48) },
  register: { marginTop: margin.vertical.lg },
});
