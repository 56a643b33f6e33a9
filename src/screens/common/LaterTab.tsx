import { UpdateAppDialogHost } from './appDialogs/UpdateAppDialog';
import { NotAvailable } from './NotAvailable';

/** The first screen of a tab whose feature comes later. News of the app shows over every tab. */
export const LaterTab = () => (
  <>
    <NotAvailable />
    <UpdateAppDialogHost />
  </>
);
