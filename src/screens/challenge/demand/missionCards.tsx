import { memo, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { dr } from '@/assets/energyservice/dr';
import type { IconProps } from '@/assets/energyservice/drawing';
import { ENERGYSERVICE_CONSTANT } from '@/store/energyservice/constant';
import type { DecoratedDrDemand, DrStatus } from '@/store/energyservice/dr/demand';
import { DR_DISPLAY_CONSTANT } from '@/store/energyservice/dr/displayConstants';
import { t } from '@/translations';
import {
  Body2,
  Description,
  H1,
  H4,
  Highlighter,
  Number as Figure,
  Overline,
  Title3,
} from '@/view/components/energyservice/typography';
import { ArrowIcon } from '@/view/components/energyServiceComponents';
import { oneLine, tabular, Touchable } from '@/view/components/uiComponents';
import { BORDER, HEIGHT, ICON_SIZE, MARGIN, PADDING, WIDTH } from '@/view/energyServiceSizes';
import { getCustomerDrColors } from '@/view/getCustomerDrColors';
import { hd } from '@/view/sizes';
import { useIsLargePrint } from '@/view/useFontScale';

import { missionTexts } from './demandTexts';

const { RECRUITING, PARTICIPATED, AGGREGATING, SUCCESS, FAILURE, FAILURE_AGGREGATE, FINISHED } =
  DR_DISPLAY_CONSTANT.DISPLAY.STATUS;

type Icon = ComponentType<IconProps>;

interface StatusIconProps {
  coinIcon: Icon;
  coinIconSize: number;
  coinIconStyle?: Pick<IconProps, 'fill'>;
}

const StatusIcon = ({ coinIcon: Coin, coinIconSize, coinIconStyle }: StatusIconProps) => {
  // Large print needs the room more than the picture does.
  const share = useIsLargePrint() ? 0.5 : 1;
  const width = share * WIDTH.SAVING.MISSION.STATUS.ICON_SECTION;
  const size = Math.min(share * coinIconSize, width - PADDING.HORIZONTAL.MD);
  return (
    <View style={[styles.icon, { width }]}>
      <Coin width={size} height={size} {...coinIconStyle} />
    </View>
  );
};

/** The more digits, the smaller: the words beside them keep their room. */
const toFigure = (amount = 0) => {
  if (amount < 100) return Figure;
  return amount < 1000 ? H1 : Title3;
};

interface ContentProps {
  item: DecoratedDrDemand;
  amount?: number;
  isRewardAmount?: boolean;
  /** Nothing stands between it and the card's edge. */
  isLast?: boolean;
  renderBottom?: () => ReactNode;
}

const Content = ({ item, amount, isRewardAmount, isLast, renderBottom }: ContentProps) => {
  const isLarge = useIsLargePrint();
  const usage = missionTexts.savingUsageLabel({ item });
  const time = missionTexts.missionTime({ item });
  return (
    <View style={[styles.content, isLast && styles.last]}>
      <H4 {...(!isLarge && oneLine)} style={styles.time}>
        {isLarge ? time.replace(')', ')\n') : time}
      </H4>
      <View style={[styles.amount, isLarge && styles.wrapped]}>
        <View style={styles.labels}>
          <Body2 bold style={styles.label}>
            {missionTexts.amountLabel({ isRewardAmount })}
          </Body2>
          {usage ? (
            <Overline bold style={styles.usage}>
              {usage}
            </Overline>
          ) : null}
        </View>
        <Highlighter
          bold
          textToHighlight={missionTexts.amountBillLabel({ amount })}
          searchWords={[t('dr_Point unit')]}
          textComponent={toFigure(amount)}
          highlightComponent={Overline}
          style={styles.figure}
        />
      </View>
      {renderBottom?.()}
    </View>
  );
};

interface MissionProps {
  item: DecoratedDrDemand;
  /** Without it the card is still, and has no arrow. */
  onPress?: () => void;
}

interface Look {
  /** The ground of what is still going on, or of what is over. */
  ground: 'background' | 'box';
  toIcon: (item: DecoratedDrDemand) => StatusIconProps;
  label: Icon;
  /** A promise shows the points that are offered, a result those that were earned. */
  isResult?: boolean;
  /** The member can do nothing about it any more. */
  isStill?: boolean;
}

const toMission = (name: string, { ground, toIcon, label: Label, isResult, isStill }: Look) => {
  const Mission = ({ item, onPress }: MissionProps) => {
    const colors = getCustomerDrColors(item.drType);
    const look = [styles.card, { backgroundColor: colors[ground], borderColor: colors.border }];
    const renderBottom = () => (
      <View style={styles.bottom}>
        <Label width={60} height={20} />
        {item.drStatus === RECRUITING ? (
          <Description style={styles.deadline}>
            {missionTexts.acceptDeadlineLabel({ item })}
          </Description>
        ) : null}
      </View>
    );
    const parts = (
      <>
        <StatusIcon {...toIcon(item)} />
        <Content
          item={item}
          amount={isResult ? item.point : item.pointPerKwh}
          isRewardAmount={!isResult}
          isLast={!isStill && !onPress}
          renderBottom={renderBottom}
        />
      </>
    );
    if (isStill || !onPress) {
      return (
        <View style={look}>
          {parts}
          {isStill ? <View style={styles.noArrow} /> : null}
        </View>
      );
    }
    return (
      <Touchable style={look} drawnHeight={HEIGHT.SAVING.MISSON.DEFAULT} onPress={onPress}>
        {parts}
        <ArrowIcon color={colors.border} />
      </Touchable>
    );
  };
  Mission.displayName = name;
  return memo(Mission);
};

const toCoin = (coinIcon: Icon) => (item: DecoratedDrDemand) => ({
  coinIcon,
  coinIconSize: missionTexts.isExpensiveReward({ item }) ? ICON_SIZE.COINS : ICON_SIZE.COIN,
});
const yellowCoin = toCoin(dr.cardIconYellow);
const whiteCoin = toCoin(dr.cardIconWhite);

const sun = ({ drType }: DecoratedDrDemand) => ({
  coinIcon: dr.olvistra,
  coinIconSize: ICON_SIZE.SHIFT,
  coinIconStyle: { fill: getCustomerDrColors(drType).primary },
});
const greySun = () => ({ coinIcon: dr.olvistraGray, coinIconSize: ICON_SIZE.SHIFT });

type StatusScreens = Record<DrStatus, ComponentType<MissionProps>>;

const FailureMission = toMission('FailureMission', {
  ground: 'box',
  toIcon: whiteCoin,
  label: dr.labelFailure,
  isResult: true,
});

const negaStatusScreens: StatusScreens = {
  [RECRUITING]: toMission('RecruitingMission', {
    ground: 'background',
    toIcon: yellowCoin,
    label: dr.labelRecruit,
  }),
  [PARTICIPATED]: toMission('ParticipatedMission', {
    ground: 'background',
    toIcon: yellowCoin,
    label: dr.labelEntry,
  }),
  [AGGREGATING]: toMission('AggregatingMission', {
    ground: 'background',
    toIcon: yellowCoin,
    label: dr.labelAgt,
    isStill: true,
  }),
  [SUCCESS]: toMission('SuccessMission', {
    ground: 'box',
    toIcon: yellowCoin,
    label: dr.labelSuccess,
    isResult: true,
  }),
  [FAILURE]: FailureMission,
  [FAILURE_AGGREGATE]: FailureMission,
  [FINISHED]: toMission('FinishedMission', {
    ground: 'box',
    toIcon: whiteCoin,
    label: dr.labelFinished,
    isStill: true,
  }),
};

const ShiftFailureMission = toMission('ShiftFailureMission', {
  ground: 'box',
  toIcon: greySun,
  label: dr.labelFailure,
  isResult: true,
});

const posiStatusScreens: StatusScreens = {
  [RECRUITING]: toMission('ShiftRecruitingMission', {
    ground: 'background',
    toIcon: sun,
    label: dr.labelRecruit,
  }),
  [PARTICIPATED]: toMission('ShiftParticipatedMission', {
    ground: 'background',
    toIcon: sun,
    label: dr.labelEntry,
  }),
  [AGGREGATING]: toMission('ShiftAggregatingMission', {
    ground: 'background',
    toIcon: sun,
    label: dr.labelAgt,
    isStill: true,
  }),
  [SUCCESS]: toMission('ShiftSuccessMission', {
    ground: 'box',
    toIcon: sun,
    label: dr.labelSuccessShift,
    isResult: true,
  }),
  [FAILURE]: ShiftFailureMission,
  [FAILURE_AGGREGATE]: ShiftFailureMission,
  [FINISHED]: toMission('ShiftFinishedMission', {
    ground: 'box',
    toIcon: greySun,
    label: dr.labelFinished,
    isStill: true,
  }),
};

const toStatusScreen = ({ drType }: DecoratedDrDemand) =>
  drType === ENERGYSERVICE_CONSTANT.DR.DEMAND.DR_TYPE.POSI ? posiStatusScreens : negaStatusScreens;

/** The card of a demand in its present state. One that means nothing to the member has none. */
export const MissionCard = (props: MissionProps) => {
  const { drStatus } = props.item;
  if (!drStatus) return null;
  const Mission = toStatusScreen(props.item)[drStatus];
  return <Mission {...props} />;
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    minHeight: HEIGHT.SAVING.MISSON.DEFAULT,
    marginBottom: MARGIN.VERTICAL.MD + MARGIN.VERTICAL.SM,
    borderWidth: BORDER.WIDTH.SM,
    borderRadius: BORDER.RADIUS.SAVING.MISSON,
  },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: MARGIN.HORIZONTAL.MD + MARGIN.HORIZONTAL.XS,
  },
  content: { flex: 1, marginVertical: MARGIN.VERTICAL.MD, justifyContent: 'space-evenly' },
  last: { marginLeft: -MARGIN.HORIZONTAL.MD, marginRight: MARGIN.HORIZONTAL.MD },
  time: { ...tabular, lineHeight: hd(22) },
  amount: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingRight: PADDING.HORIZONTAL.LG,
  },
  wrapped: { flexWrap: 'wrap' },
  labels: { justifyContent: 'space-evenly', paddingTop: PADDING.VERTICAL.MD },
  label: { lineHeight: hd(16) },
  usage: { lineHeight: hd(14) },
  figure: { ...tabular, lineHeight: hd(40) },
  bottom: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: PADDING.VERTICAL.MD,
    paddingTop: PADDING.VERTICAL.XS,
  },
  deadline: { flexShrink: 1, lineHeight: hd(20) },
  noArrow: { width: ICON_SIZE.SM, height: ICON_SIZE.MD },
});
