import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { SvgUri } from '@/view/components/uiComponents';
import { iconSize } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { SensorTile, type SensorTileProps } from './SensorTile';

/** The card of a CO2 sensor, which runs on a cable and has no battery to show. */
export const Co2DeviceCard = (props: SensorTileProps) => {
  const { colors } = useTheme();
  const device = useSelector((state: AppState) => core.selectors.device.getDevice(state, props));
  return (
    <SensorTile
      {...props}
      device={device}
      icon={
        <SvgUri
          svgXmlData={svgIcons.co2Icon}
          width={iconSize.sm}
          height={iconSize.sm}
          fill={props.color ?? colors.text}
          useSvgCss
        />
      }
    />
  );
};
