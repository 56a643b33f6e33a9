import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { NavigationService } from '@/platform/navigation';
import {
  CellularHubImage,
  Co2SensorImage,
  StepTitle,
} from '@/screens/common/search/devicePictures';
import { CORE_CONSTANT } from '@/store/core/constant';
import { t } from '@/translations';
import { BottomButton } from '@/view/components/uiComponents';
import { margin, padding } from '@/view/sizes';

import type { GuideProps } from './StepGuide';

const { MODEL } = CORE_CONSTANT.DEVICE;
const title = 'Product registration';

const toCellularGuide = (model: string) => {
  const CellularGuide = ({ isInit }: GuideProps) => (
    <PictureGuide
      first={{
        label: t('1.Plug the product into an outlet'),
        subLabels: [t('Orvel Hub Cellular Model')],
      }}
      picture={<CellularHubImage />}
      second={{
        label: t('2.Check the indicator lamp and go to the next'),
        subLabels: [
          t(
            'Power lamp - lit blue, mobile communication lamp - lit blue, other communication lamp - blinking blue',
          ),
        ],
      }}
      onNext={() => NavigationService.push('AddDevice', { title, model, isInit })}
    />
  );
  return CellularGuide;
};

export const CellularMGuide = toCellularGuide(MODEL.ORVEL_M);
export const Cellular3Guide = toCellularGuide(MODEL.ORVEL_3);

export const Co2Guide = ({ isInit, wifiDeviceId }: GuideProps) => (
  <PictureGuide
    first={{
      label: t('1.Connect the cable attached to the product'),
      subLabels: [t('Orvel sensor CO2 model')],
    }}
    picture={<Co2SensorImage showTooltip />}
    second={{
      label: t('2.Plug it into an outlet and go to the next'),
      subLabels: [
        t('Please register by bringing the Orvel CO2 sensor and smartphone close to each other.'),
        t('An AC adapter for USB power conversion is required.'),
        t('The status display LED and sensor information display LED light up.'),
      ],
    }}
    onNext={() =>
      NavigationService.push('AddDevice', {
        title,
        model: MODEL.CO2,
        isInit,
        orvelId: wifiDeviceId,
      })
    }
  />
);

interface Props {
  first: { label: string; subLabels: string[] };
  picture: ReactNode;
  second: { label: string; subLabels: string[] };
  onNext: () => void;
}

/** A guide with two steps, and a picture of the device between them. */
const PictureGuide = ({ first, picture, second, onNext }: Props) => (
  <>
    <ScrollView contentContainerStyle={styles.page}>
      <StepTitle {...first} />
      {picture}
      <StepTitle {...second} />
    </ScrollView>
    <BottomButton confirmLabel={t('Next')} onConfirmPress={onNext} />
  </>
);

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: margin.vertical.lg,
    padding: padding.horizontal.lg,
  },
});
