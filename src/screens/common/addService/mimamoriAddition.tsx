import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { Loading, SvgUri } from '@/view/components/uiComponents';
import { ignoreResult, useSend } from '@/view/screen/useSend';
import { Delayed } from '@/view/screen/LoadingOverlay';
import { useTheme } from '@/view/theme';

/** Looks for contracts by which somebody can be watched over. What was found opens, or is told. */
export const useOpenMimamoriSetup = () => {
  const dispatch = useAppDispatch();
  const { fetchBillFlowRequest } = domain.actions.appService.bill.bill;
  return useSend({
    send: () => dispatch(awaited(fetchBillFlowRequest())),
    failed: ignoreResult,
    overlay: 'none',
  });
};

interface PictureProps {
  size: number;
  /** Its card has been pressed, and works. */
  isBusy: boolean;
}

export const MimamoriPicture = ({ size, isBusy }: PictureProps) => {
  const { colors } = useTheme();
  return (
    <View>
      {/* A drawing's own opacity counts twice on phones: for its box, and for what is drawn in it. */}
      <View style={isBusy && styles.pale}>
        <SvgUri svgXmlData={svgIcons.mimamori_icon} width={size} height={size} fill={colors.text} />
      </View>
      {isBusy ? (
        <Delayed>
          <Loading visible noModal />
        </Delayed>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({ pale: { opacity: 0.3 } });
