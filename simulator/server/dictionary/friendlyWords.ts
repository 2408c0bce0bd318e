/** What the app shows by itself is chosen from these: the word lists hold coarse words too. */
export const friendlyWords = `
acorn actor album alley amber angel apple apron arena arrow atlas attic autumn baker ballet balloon bamboo banana banjo
barn basil basket beach bead beaver bell berry birch bird biscuit blanket blossom boat book bottle bread brick bridge
brook broom brush bubble bucket button cabin cactus cake camel camera candle canoe canvas carrot castle cedar cellar
cello chair chalk cherry chess circle circus clay cliff clock cloud clover coast cocoa coffee coin comic cookie copper
coral corner cotton cousin cradle crayon cream cricket crown crystal cup curtain daisy dance desert diary dinner dock
dolphin donkey door dream drum eagle earth easel echo falcon feast feather fern ferry fiddle field finch flame flower
flute forest fossil fountain fox friend frost garden garlic gem ginger giraffe glove grape grass guitar hammer harbor
harp hat hazel hedge heron hill hotel house igloo island ivory ivy jacket jewel jungle kayak kite kitten ladder lake lamp
laurel leaf letter lily linen lion lizard lobster locket magnet mango maple market meal melody melon mirror mitten moon
mosaic motor mountain muffin museum music napkin needle nest noodle novel oak oasis ocean olive onion orange orchid otter
oven owl paddle paint palm panda paper parade parrot pasta path peach pebble pencil pepper piano pigeon pine planet plum
pocket poem pond poppy postcard potato pumpkin puppet quilt rabbit radio raft rain raisin recipe ribbon river robin
rocket roof rose ruby saddle salad sand school scarf seal shell ship shore silver singer sister snow soap sofa song soup
spice spoon spring square stamp star stone story summer sunset swan table tailor teapot tent theater ticket tiger toast
tomato tower town trail train travel tree tulip tunnel turtle umbrella valley vase village violet violin wagon water
whale wheat wheel willow window winter wood yarn yellow zebra`
  .trim()
  .toUpperCase()
  .split(/\s+/);
