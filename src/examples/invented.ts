/** Returns an address that leads to no real server: nobody can register `.example` domains. */
export const toExampleUrl = (place: string) => `https://lumadex.example/${place}`;

/** Returns the storage key of an uploaded picture. */
export const toCampaignImageKey = (name: string) => `public/admin/campaign/${name}.jpeg`;

/** Returns a picture that needs no server: a sunny hill in two colours. */
export const toPicture = (sky: string, hill: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 192"><path d="M0 0H256V192H0Z" fill="${sky}"/><circle cx="196" cy="52" r="22" fill="#FFF3C4"/><path d="M0 140Q80 84 160 128T256 120V192H0Z" fill="${hill}"/></svg>`,
  )}`;

export const toSeconds = (moment: string) => Date.parse(moment) / 1000;

export const GROUP = 'tamsen';
export const USER_ID = '00000000-0000-4000-8000-000000000e01';
/** The supply point of the example contract. */
export const SUPPLY_POINT = '0300000000000000900003';
