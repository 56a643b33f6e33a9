/** @jest-environment jsdom */
import { svgIcons } from '.';
import { batteryRuleIcon, expireRuleIcon } from './ruleIcons';
import { messageTabIcon } from './settingIcons';

/**
 * For each picture, in the catalogue's order: key, declared size (`-` without one), size of the
 * coordinate system, and colours.
 */
const registry = `
alarm 256x256 512x512 #444444
camera 256x256 512x512 #52BFE7
face 256x256 512x512 #FFFFFF
faq 256x256 512x512 #444444
logout 256x256 512x512 #444444
notice 256x256 512x512 #444444
pulldown 256x256 512x512 #52BFE7
question 256x256 512x512 #52BFE7
share 256x256 512x512 #444444
term 256x256 512x512 #444444
write 256x256 512x512 #52BFE7
logo 243x37 243x37 #000000
link 256x256 512x512 #52BFE7
set 256x256 512x512 #52BFE7
point 32x39 32x39 #F33737
stand 32x52 32x52 #F33737
calendar 256x256 512x512 #52BFE7
temperature 6x16 6x16 #FFFFFF
humidity 11x16 11x16 #FFFFFF
magnetic 14x14 14x14 #ED881B #FFFFFF
acceleration 12x12 12x12 #CAAB06 #FFFFFF
pm25 512x512 512x512 #FFFFFF
reload 256x256 512x512 #4B4B4B
arrow - 16x16 #4D4D4D
id 512x512 512x512 #444444
arrow2 256x256 512x512 #4B4B4B
line 16x5 16x5 #FFFFFF
arrowLeft 7x12 7x12 #000000
arrowRight 7x12 7x12 #000000
addLink 256x256 512x512 #4B4B4B
timer 256x256 512x512 #4B4B4B
eco 20x30 20x30 #444444
stopButton 23x23 23x23 #52BFE7
download 20x18 20x18 #52BFE7
ruleDefault 256x256 512x512 #4B4B4B
security 35x44 35x44 #444444
homing 40x44 40x44 #444444
goout 44x44 44x44 #444444
life 38x44 38x44 #444444
heatstroke 43x43 43x43 #444444
heatshock 46x44 46x44 #444444
valuables 48x44 48x44 #444444
people 13x28 13x28 #B5B5B5 #B6B6B6
aircon 50x43 50x43 #444444
light 40x43 40x43 #444444
lightOff 40x33 40x33 #FFFFFF
tv 50x42 50x42 #444444
inputSwitch 28x32 28x32 #FFFFFF
powerSupply 28x30 28x30 #FFFFFF
upArrow 25x14 25x14 #FFFFFF
downArrow 25x14 25x14 #FFFFFF
volume 36x29 36x29 #444444
channel 40x22 40x22 #444444
send 32x32 32x32 #FFFFFF
paypay 32x32 32x32 #FF0033 #FFFFFF
coinYellow - 61x61 #333333 #FFF4B3
coinPoint 60x52 60x52 #444444
deeplink 12x12 12x12 #52BFE7 #FFFFFF
bath 46x48 46x48 #444444
floorAir 47x32 47x32 #444444
floor 86x28 86x28 #52BFE7
heating 44x20 44x20 #52BFE7
reheating 49x63 49x63 #52BFE7
autoPouring 76x44 76x44 #57BFE5
electronic 256x256 512x512 #4B4B4B
mfl 57x25 57x25 #444444
mflAudio 158x97 158x97 #464646 #FFFFFF
powerOff 28x30 28x30 #FFFFFF
volumDown - 384x384
volumUp - 469.333x469.333
thermostatMode 32x23 32x23 #999999
thermostatFan 39x39 39x39 #999999
thermostatTemp 9x29 9x29 #999999
brightness 16x16 16x16 #959595
temperatureColor 15x15 15x15 #959595
volum 13x16 13x16 #959595
temperaturePlus 23x24 23x24 #FFFFFF
temperatureMinus 22x4 22x4 #FFFFFF
back 512x512 512x512 #52BFE7
menu 20x16 20x16 #52BFE7
add 20x20 20x20 #52BFE7
home 512x512 512x512 #52BFE7
alert 50x50 50x50 #F33737
error 50x50 50x50 #F33737
info 50x50 50x50 #52BFE7
ok 50x50 50x50 #2E9EFF
signOut 256x256 512x512 #4B4B4B
door 256x256 512x512 #4B4B4B
hubSide 91x127 91x127 #000000 #343435 #FFFFFF
hubConsent 53x90 53x90 #000000 #FFFFFF
hubIcon 19x30 19x30 #444444
cellularPlain - 80.88x141.56 #353535 #565757 #5A5E5F #6D6E6E #959595 #FFFFFF
cellularConsent - 67.24x125.71 #231F20 #353535 #565757 #5A5E5F #666666 #6D6E6E #959595 #A6A8AB #FFFFFF
cellularIcon 19x30 19x30 #444444 #525151
sensorPlain 100x101 100x101 #000000 #FFFFFF
sensorIcon 28x28 28x28 #444444
co2Plain - 95.97x215.63 #3F4040 #CCCBCB #FFFFFF
co2Icon 97x217 97x217 #000000
gasAlarmFront - 87x128 #000000 #FFFFFF
gasAlarmSide 116x205 116x205 #000000 #FFFFFF
mapping 30x17 30x17 #52BFE7
setting 25x25 25x25 #52BFE7
betteryLevel1 256x256 512x512 #4B4B4B
betteryLevel2 256x256 512x512 #4B4B4B
betteryLevel3 256x256 512x512 #4B4B4B
plain 256x256 512x512 #4B4B4B
survey 256x256 512x512 #4B4B4B
point_alliance 256x256 512x512 #4B4B4B
point_exchange 256x256 512x512 #4B4B4B
point_exchange_other 65x65 - #000000 #FFFFFF
point_exchange_qr 60x60 - #000000 #040404
point_exchange_web 64x64 - #000000 #FFFFFF
mimamori_addService 48x48 24x24 #999999
mimamori_icon - 72x72 #050101 #FEFEFE
visualize_contract_switching 256x256 512x512 #4B4B4B
visualize_past_electricity 256x256 512x512 #4B4B4B
point_clock 256x256 512x512 #4B4B4B
icon_ComingSoon 28x28 22x22 #999999
profile
bitcoin 2500x2500 63.993x64 #F7931A #FFFFFF
ethereum 1535x2500 256x417 #141414 #343434 #393939 #3C3C3B #8C8C8C
energy 31x46 31x46 #4B4B4B
energyArrow2 24x24 24x24 #000000
lightbulb - 51x42 #000000`
  .trim()
  .split('\n');

test('the registry holds every picture, in the order of the catalogue', () => {
  expect(Object.keys(svgIcons)).toEqual(registry.map((line) => line.split(' ')[0]));
  expect(Object.keys(svgIcons.profile)).toHaveLength(28);
});

test.each(registry.filter((line) => line !== 'profile'))('%s', (line) => {
  const [key, ...expected] = line.split(' ');
  const markup = svgIcons[key as keyof typeof svgIcons] as string;
  const { size, grid, colours } = inspect(markup);
  expect([size, grid, ...colours]).toEqual(expected);
});

test('the pictures outside the registry have their size and colours, too', () => {
  expect(inspect(batteryRuleIcon)).toMatchObject({ grid: '1280x1480', colours: ['#F33737'] });
  expect(inspect(expireRuleIcon)).toMatchObject({ grid: '87x142', size: '-' });
  expect(inspect(messageTabIcon)).toMatchObject({ grid: '28x24', colours: ['#999999'] });
});

const inspect = (markup: string) => {
  const { documentElement: root } = new DOMParser().parseFromString(markup, 'image/svg+xml');
  expect(root.tagName).toBe('svg');
  const declared = (name: string) =>
    root.getAttribute(name) ??
    new RegExp(`(?:^|;)\\s*${name}:\\s*([\\d.]+)px`).exec(root.getAttribute('style') ?? '')?.[1];
  const box = root.getAttribute('viewBox')?.split(' ');
  const colours = (markup.match(/#([\da-f]{6}|[\da-f]{3})\b/gi) ?? []).map((colour) =>
    colour.toUpperCase().replace(/^#(\w)(\w)(\w)$/, '#$1$1$2$2$3$3'),
  );
  return {
    size: declared('width') ? `${declared('width')}x${declared('height')}` : '-',
    grid: box ? `${box[2]}x${box[3]}` : '-',
    colours: [...new Set(colours)].sort(),
  };
};
