// All resources of the cloud. A module has `routes`, and `seeds` if it stores records, which become
// part of the store.
export * as appliances from './appliances';
export * as challenges from './challenges';
export * as coupons from './coupons';
export * as customs from './customs';
export * as devices from './devices';
export * as energy from './energy';
export * as externals from './externals';
export * as home from './home';
export * as identity from './identity';
export * as lights from './lights';
export * as memberSite from './memberSite';
export * as messages from './messages';
export * as points from './points';
export * as remotes from './remotes';
export * as rules from './rules';
export * as sites from './sites';
export * as storage from './storage';
export * as users from './users';
export * as utility from './utility';
export * as weather from './weather';
