import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { t } from '@/translations';
import { Caption, H6, Image, Paragraph } from '@/view/components/uiComponents';
import { margin, padding } from '@/view/sizes';

import { toTutorialData, type ManualImage } from './tutorialData';

export interface TutorialProps {
  /** The id of the service's template. */
  templateId: string;
  /** The hub of the service. */
  parentDevice?: { model?: string };
  initialModel?: string;
  style?: StyleProp<ViewStyle>;
}

const toData = ({ templateId, parentDevice, initialModel }: TutorialProps) =>
  toTutorialData({ key: templateId, device: parentDevice, initialModel });

/** For a sensor with a magnet at a door or a window. */
export const Security = (props: TutorialProps) => (
  <MagnetTutorial
    {...props}
    lead={t(
      'Install a orvel sensor and magnet on the door or window, and set the day of the week and the time zone you want to monitor.',
    )}
  />
);

/** For the same sensor in a bathroom or washroom. */
export const Life = (props: TutorialProps) => (
  <MagnetTutorial
    {...props}
    lead={t(
      'Install a orvel sensor and magnet in the bathroom or washroom, and set the day of the week and the time zone you want to see.',
    )}
  />
);

const MagnetTutorial = ({ lead, ...props }: TutorialProps & { lead: string }) => {
  const { name, images } = toData(props);
  return (
    <Tutorial style={props.style}>
      <Paragraph center>{lead}</Paragraph>
      <Picture source={images.manualImage} />
      <ReachNotes parentDeviceName={name} />
      <Heading>{t('About magnet installation')}</Heading>
      <Picture source={images.magnetic} />
      <Note>
        {t(
          '※ Please set up so that \ufe0e mark on the back of orvel sensor body is facing magnet.',
        )}
      </Note>
      <Note>
        {t(
          '※ Please set the front of the magnet within 1 cm and the side surface within 0.5 cm as a guide.',
        )}
      </Note>
      <SurfaceNote />
    </Tutorial>
  );
};

/** For a sensor that a person carries. */
export const GoOut = (props: TutorialProps) => {
  const { name, images } = toData(props);
  return (
    <Tutorial style={props.style}>
      <Paragraph center>
        {t(
          'Attach the orvel sensor to the bag or pocket of the person who wants to know going home or going out with the attached strap, and set the day and time zone you want to look like.',
        )}
      </Paragraph>
      <Picture source={images.manualImage} part="in" />
      <Heading>{t('Go home')}</Heading>
      <Picture source={images.manualImage} part="out" />
      <Heading>{t('Go out')}</Heading>
      <ReachNotes parentDeviceName={name} />
    </Tutorial>
  );
};

export const HeatStroke = (props: TutorialProps) => {
  const { name, images } = toData(props);
  return (
    <Tutorial style={props.style}>
      <Paragraph center>
        {t(
          'Please install Orvel Sensor in the place where temperature and humidity rise in the house is anxious.',
        )}
      </Paragraph>
      <Picture source={images.manualImage} />
      <ReachNotes parentDeviceName={name} />
      <SurfaceNote />
      <Note>
        {t(
          '※ This information is useful for physical condition management, etc. based on the information acquired by the Orvel Sensor, and cannot prevent heat stroke.',
        )}
      </Note>
    </Tutorial>
  );
};

export const VentilationTutorial = (props: TutorialProps) => {
  const { images } = toData(props);
  return (
    <Tutorial style={props.style}>
      <Paragraph center>
        {t(
          'We will inform you of the guideline for ventilation in a room without windows or a closed room.',
        )}
      </Paragraph>
      <Picture source={images.manualImage} part="top" />
      <Note>
        {t(
          'We recommend a straight line distance of 7m or less for Orvel Cellular and CO2 models.',
        )}
      </Note>
      <Note>
        {t(
          'Depending on the installation environment and communication environment, you may not receive the notification.',
        )}
      </Note>
      <Paragraph center>
        {t(
          'From the temperature and humidity information, you can check in a graph whether the environment is prone to mold and mites, so you can use it as a guide for improving the indoor environment.',
        )}
      </Paragraph>
      <Picture source={images.manualImage} part="bottom" />
    </Tutorial>
  );
};

export const Tutorial = ({
  style,
  children,
}: Pick<TutorialProps, 'style'> & React.PropsWithChildren) => (
  <ScrollView tabIndex={0} style={style} contentContainerStyle={styles.tutorial}>
    {children}
  </ScrollView>
);

/** Some tutorials have no picture for some hubs. */
export const Picture = ({ source, part }: { source?: ManualImage; part?: string }) => {
  // In browsers, a single picture is an object too, so only `part` tells whether there are two.
  const picture = part ? (source as Record<string, number> | undefined)?.[part] : source;
  return picture === undefined ? null : (
    <Image source={picture as number} contentFit="contain" style={styles.picture} />
  );
};

const Heading = ({ children }: { children: string }) => (
  <H6 bold center role="heading">{`<${children}>`}</H6>
);

export const Note = ({ children }: { children: string }) => <Caption>{children}</Caption>;

const ReachNotes = ({ parentDeviceName }: { parentDeviceName: string }) => (
  <>
    <Note>
      {t(
        '※ It is recommended to use parent device and orvel sensor within 7m of straight distance.',
        { parentDeviceName },
      )}
    </Note>
    <Note>{t('※ Notification may not reach depending on communication environment.')}</Note>
  </>
);

const SurfaceNote = () => (
  <Note>
    {t(
      '※ Make sure that the adhesive surface of the door or window where the orvel sensor and magnet are installed is clean, has no irregularities, and is not wet.',
    )}
  </Note>
);

const styles = StyleSheet.create({
  tutorial: {
    gap: margin.vertical.md,
    paddingVertical: padding.vertical.card,
    paddingHorizontal: padding.horizontal.sm,
  },
  picture: { width: '100%', aspectRatio: 1.8 },
});
