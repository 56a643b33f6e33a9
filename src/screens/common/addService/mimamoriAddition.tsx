import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { Loading, SvgUri } from '@/view/components/uiComponents';
import { Delayed } from '@/view/screen/LoadingOverlay';
import { ignoreResult, useSend } from '@/view/screen/useSend';
import { useTheme } from '@/view/theme';

/** Searches for contracts that can be watched, and opens the choice of them or a dialog. */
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
  /** Shows a spinner above the pale icon. */
  isBusy: boolean;
}

export const MimamoriPicture = ({ size, isBusy }: PictureProps) => {
  const { colors } = useTheme();
  return (
    <View>
      {/* On phones, an SVG's own opacity is applied twice: to its box and to its content. */}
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
