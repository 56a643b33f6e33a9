import { envMap } from '@/config/envMap';

const web = (place: string) => () => envMap.currentEnv.memberSite.webUrl + place;
const document = (place: string) => () => envMap.currentEnv.memberSite.docUrl + place;

/** The addresses of the member site's pages for people who can't sign in yet. */
export const userConfirmApi = {
  getUserID: web('/forgot-id'),
  getPassword: web('/forgot-password'),
  getWebLogin: document('/contents/login/'),
  getRegisterMemberUrl: web('/register'),
};
