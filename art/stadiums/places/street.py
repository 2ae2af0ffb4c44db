"""Neon Street: a rink on an empty lot between tenements, at night. A road runs past each end."""
import numpy as np

import fittings
import props
from baking import Daylight, Sun
from building import Site, heading_of
from drawing import Sheet, mix
from fittings import Joinery, lettering
from paints import BRASS, CHALK, IRON, LAMPLIGHT, LIT_PICTURE, PINE_WOOD, SCARLET, SNOW, glowing, paint
from palette import NIGHT, WHITE, rgb
from plan import pairs, stations
from sheets import everything
from sky import Sky
from traffic import ROAD, ROAD_WIDTH, car

SIDE, FRONTS, STOREY = 24.5, ROAD + ROAD_WIDTH / 2 + 2.6, 3.4
TARMAC, PAVING, CONCRETE = paint('#7C80A0', 'Asphalt'), paint('#A09CB0', 'Plates'), paint('#A8A4B4', 'Asphalt')
BRICKS = ('#E08868', '#C8A088', '#D87878', '#B098B8', '#E0B080')
JOINERY = Joinery(floor=paint('#8C90A8', 'Plates'), wall=paint('#2F8C94', 'Plates'), cap=paint('#FFD040'),
                  seat=paint('#D05838'))
PINK, CYAN, LIME, AMBER = (rgb(code) for code in ('#FF50B8', '#40E0FF', '#90FF60', '#FFB040'))
SHOPS = (('PIZZA', AMBER), ('ARCADE', PINK), ('NOODLES', CYAN), ('RECORDS', LIME), ('DINER', PINK), ('LAUNDRY', CYAN))
DAYLIGHT = Daylight(above=rgb('#7878B8'), below=rgb('#7C6098'), suns=[Sun(140, 48, rgb('#B0BCFF'), 0.22, 2)])


def neon(words, colour):
    s = Sheet(320, 96, across=333, samples=2)
    s.fill(everything(s), mix(NIGHT, colour, 0.08))
    tubes = s.text(words, 166, 73, 66) | s.box(8, 8, 325, 92, 22) - s.box(12, 12, 321, 88, 18)
    s.fill(tubes.grown(3), colour, blur=5)
    s.fill(tubes, mix(colour, WHITE, 0.7))
    return s


def shop_window(dice, colour):
    s = Sheet(320, 96, across=333, samples=2)
    s.fill(everything(s), NIGHT)
    for left, right, bottom in ((8, 124, 82), (134, 199, 100), (209, 325, 82)):
        pane = s.box(left, 8, right, bottom)
        s.fill(pane, mix(LAMPLIGHT.colour, colour, 0.25), mix(colour, NIGHT, 0.35))
        for x in dice.uniform(left + 12, right - 12, 2):
            y = dice.uniform(44, 54)
            s.fill((s.oval(x, y, 7, 8) | s.box(x - 12, y + 8, x + 12, 120, 8)) & pane, mix(NIGHT, colour, 0.2))
    return s


def tenement(site, bays, storeys, shop):
    """Its front lies at z = 0; a shop is its sign, its window and its colour."""
    width, height, brick = bays * STOREY, (storeys + 1.2) * STOREY, paint(site.pick(BRICKS), 'Tenement')
    corners = [(-width / 2, 14), (-width / 2, 0), (width / 2, 0), (width / 2, 14)]
    for left, right, across in zip(corners, corners[1:], (4, bays, 4)):
        u, v = site.dice.integers(4, size=2) / 4
        site.wall(left, right, 1.2 * STOREY, height, brick, (u, v, u + across / 4, v + storeys / 4))
    site.box((0, 0, 6.9), (width, 1.2 * STOREY, 14.2), brick._replace(material='Brick').shade(0.7))
    site.box((0, height, 6.8), (width + 0.3, 0.7, 14.6), CONCRETE, SNOW, under=True)
    if shop:
        storefront(site, width, *shop)
        site.layout.perimeter.append(site.world((0, min(height, 14), -0.6)))
        fire_escape(site, (bays % 2 - 1) * STOREY / 2 + STOREY / 2, storeys)
    if site.dice.uniform() < 0.5:
        water_tower(site, (site.dice.uniform(-2, 2), height + 0.7, 3))


def storefront(site, width, sign, window, colour):
    site.panel((0, 1.4, -0.25), width - 2, 2.6, LIT_PICTURE, window)
    site.panel((0, 4.3, -0.5), 6, 1.8, LIT_PICTURE, sign)
    props.awning(site, width - 1.6, (2.85, -1.5), (3.35, -0.2), (CHALK._replace(colour=colour).shade(0.8), CHALK), 1.2)
    site.lamp((0, 4.2, -2.6), colour, 12, 1.5)
    site.lamp((0, 1.5, -1.2), LAMPLIGHT.colour, 6, 0.8)
    site.model['Lamps', 'Glow'].glow(site.world((0, 4.3, -0.2)), 2.6, mix(colour, NIGHT, 0.55))


def fire_escape(site, x, storeys):
    for storey in range(1, storeys):
        y, way = (storey + 1.3) * STOREY, storey % 2 * 2 - 1
        site.box((x, y, -0.5), (4.6, 0.14, 1), IRON, SNOW, under=True)
        site.tube([(x - 2.3, y + 0.9, -1), (x + 2.3, y + 0.9, -1)], 0.06, IRON, 3)
        if storey + 1 < storeys:
            site.tube([(x - way * 1.7, y, -0.8), (x + way * 1.7, y + STOREY, -0.8)], 0.13, IRON, 3)


def water_tower(site, foot):
    site.turned(foot, [(0, 6.4, SNOW), (2.1, 5.1, SNOW), (1.8, 5), (1.9, 2), (0, 2)], PINE_WOOD, 7)
    for x, z in ((-1.2, -1), (1.2, -1), (0, 1.3)):
        site.tube([np.add(foot, (x, 2, z)), np.add(foot, (x * 1.3, 0, z * 1.3))], 0.12, IRON, 3)


def terrace(site, start, houses, shops):
    """Tenements side by side, each given by its bays and storeys. Those near the rink have shops."""
    for bays, storeys in houses:
        middle = start + bays * STOREY / 2
        with site.at(middle, 0, site.dice.uniform(0, 0.3)):
            tenement(site, bays, storeys, next(shops) if abs(middle) < 30 else None)
        start += bays * STOREY


def road(site):
    kerb = ROAD_WIDTH / 2
    for x, length in ((-75, 90), (-20, 20), (0, 20), (20, 20), (75, 90)):
        site.floor((x, 0.02, ROAD), length, ROAD_WIDTH, TARMAC.shade(0.8))
        site.box((x, 0, ROAD + kerb + 1.5), (length, 0.16, 3), CONCRETE, PAVING)
        site.box((x, 0, ROAD - kerb - 0.15), (length, 0.14, 0.3), JOINERY.cap if x == 0 else CONCRETE)
    for x in np.arange(-44, 45, 4):
        site.floor((x, 0.04, ROAD), 2, 0.2, JOINERY.cap)
    for z in np.linspace(0.7 - kerb, kerb - 0.7, 6):
        site.floor((10, 0.04, ROAD + z), 3, 0.6, CHALK)
    for x in (-17, 17):
        with site.at(x, 0, ROAD + kerb + 0.5):
            street_lamp(site)
    with site.at(12.5, 0, ROAD - kerb - 0.7, 25):
        traffic_light(site)


def street_lamp(site):
    site.tube([(0, 0, 0), (0, 6.2, 0), (0, 7, -0.7), (0, 7.1, -2)], (0.13, 0.09, 0.07, 0.07), IRON)
    site.box((0, 6.9, -2.2), (0.45, 0.16, 0.9), LAMPLIGHT, IRON, under=True)
    site.lamp((0, 6.7, -2.2), AMBER, 15, 2.6, halo=1.9)


def traffic_light(site):
    site.tube([(0, 2.4, 0), (0, 0, 0)], 0.08, IRON)
    site.box((0, 2.2, 0), (0.45, 1.2, 0.4), JOINERY.cap)
    for y, lens in ((3.15, paint('#601820')), (2.8, paint('#604818')), (2.45, glowing('#50FF90'))):
        site.panel((0, y, -0.22), 0.27, 0.27, lens)
    site.lamp((0, 2.45, -0.4), LIME, 3, 0.5, halo=0.7)


def hydrant(site):
    site.turned((0, 0, 0), [(0, 1), (0.22, 0.8), (0.26, 0.68), (0.18, 0.66), (0.18, 0.1), (0.27, 0)], SCARLET, 9)
    site.tube([(-0.34, 0.52, 0), (0.34, 0.52, 0)], 0.09, BRASS)


def cone(site):
    site.turned((0, 0, 0), [(0.04, 0.75), (0.1, 0.5, CHALK), (0.15, 0.3), (0.22, 0.05), (0.36, 0)], paint('#FF7020'), 9)


def fire_barrel(site):
    props.barrel(site, paint('#B05838', 'Plates'))
    props.flame(site, (0, 1, 0), 0.85)


def dumpster(site):
    site.box((0, 0.1, 0), (2.2, 1.15, 1.2), paint('#38A068', 'Plates'), taper=(1.06, 1.1))
    site.box((0, 1.25, 0), (2.4, 0.16, 1.4), IRON, SNOW)
    for x, z in ((1.5, -0.3), (1.9, 0.3)):
        site.ball((x, 0.35, z), 0.45, IRON, 9)


def speakers(site):
    for y in (0, 1):
        site.box((0, y, 0), (1, 0.97, 0.8), IRON)
        site.tube([(0, y + 0.5, -0.41), (0, y + 0.5, -0.42), (0, y + 0.5, -0.43)], (0.4, 0.3, 0.29),
                  glowing('#40E0FF'), 16)


def food_truck(site, sign):
    site.box((0, 0.4, 0), (4.6, 2.3, 2.1), paint('#FFC838'), CHALK)
    site.box((-3, 0.4, 0), (1.4, 1.6, 2), paint('#FFC838'), taper=(0.7, 0.95))
    site.panel((0, 1.75, -1.07), 3.2, 0.95, LAMPLIGHT)
    site.panel((0, 3.2, -0.6), 3.3, 1, LIT_PICTURE, sign)
    props.awning(site, 3.8, (2.5, -1.9), (2.7, -1), (SCARLET, CHALK), 0.63)
    with site.at(heading=90):
        for z in (-2.7, 1.4):
            props.wheel(site, (1, 0.45, z), 0.45)
    site.lamp((0, 1.9, -2), LAMPLIGHT.colour, 7, 1.6)


def lot_end(site, sign):
    """Between the boards and the road the middle stays open, so that the cars are seen from the playing camera."""
    way = stations(2, 6, ())
    fittings.onlookers(site, way[3:7], (1.1, 2), 0.85, JOINERY)
    fittings.onlookers(site, way[-7:-3], (1.1, 2), 0.85, JOINERY)
    props.scatter(site, cone, ((2.6, 31.7), (3.7, 32), (-15.5, 31)))
    props.scatter(site, hydrant, ((-3.4, 31.9),))
    props.scatter(site, fire_barrel, ((-7.6, 31.5), (15.2, 23.4)))
    props.scatter(site, props.drift, ((6.5, 31.7), (-12, 31.4), (22, 31), (-23, 24)), (0.6, 0.9))
    with site.at(-18.4, 0, 27.6, -52):
        food_truck(site, sign)
    with site.at(16.6, 0, 29.6, 40):
        dumpster(site)
    with site.at(21, 0, 27, 8):
        car(site, paint('#58B8A8'))
    with site.at(-14.8, 0, 22.6, -80):
        speakers(site)
    for x, colour in ((-9, PINK), (0, AMBER), (9, CYAN)):
        site.lamp((x, 4, 33), colour, 13, 1.8)


def lot_side(site):
    masts = (-22, -10, 10, 22)
    for number, x in enumerate(masts):
        with site.at(x, 0, 19.9, heading_of((x * 0.4, 19))):
            fittings.floodlight(site, 11.5, CONCRETE)
        fittings.banner(site, (x, 8.9, 19.7), 1.3, number, 0.75)
        site.lamp((x * 0.75, 4, 15), WHITE, 11, 1)
    for left, right in pairs(masts):
        fittings.fairy_lights(site, (left, 7, 20.1), (right, 7, 20.1), 1.2, (PINK, AMBER, CYAN))


def towers(site):
    for x, z in props.around(site, 26, 85, 125, lambda x,
                             z: abs(abs(z) - ROAD) > 16 and not (z > 0 and abs(x - 10) < 22)):
        width, height = site.dice.uniform(14, 22), site.dice.uniform(40, 78)
        glass = paint(site.pick(('#C0C8FF', '#E0C0F0', '#B0E0F0')), 'Offices')
        site.box((x, 0, z), (width, height, width), glass, IRON)
        site.box((x, height, z), (width * 0.6, height * 0.15, width * 0.6), glass, IRON)
        site.tube([(x, height * 1.32, z), (x, height, z)], (0.1, 0.5), IRON, 3)
        site.bulb((x, height * 1.32, z), rgb('#FF4040'), 2.4)


def sky(site):
    picture = Sky(5, (0, '#B04890'), (10, '#68348C'), (26, '#2C2070'), (90, '#0C0C34'))
    picture.stars(0.0016)
    picture.moon(6, 29, 4.2)
    picture.skyline(17, '#30246C', '#40286C', '#FFD890')
    picture.save(site)


def grade_ice(light, x, z):
    """Pools of floodlight, with the colours of the signs in the dusk between them."""
    def pool(px, pz, reach):
        return np.exp(-((x - px) ** 2 + (z - pz) ** 2) / reach ** 2)[..., None]

    floods = sum(pool(px, pz, 5.4) for px, pz in ((-5, 20), (5, 20), (-5, -20), (5, -20), (-5, 6.5), (5, -6.5),
                                                  (3, 3), (-3, -3)))
    picture = np.array((0.66, 0.74, 0.92)) + np.tanh(floods * 1.3) * (0.36, 0.23, 0.03)
    for px, pz, colour in ((-10, 29, PINK), (10, 29, CYAN), (14, 10, PINK), (-14, 11, CYAN)):
        picture += (pool(px, pz, 4.6) + pool(-px, -pz, 4.6)) * (np.array(colour) - 0.5) * 0.5
    return picture


def build():
    site = Site('street', 8)
    site.ground((0.15, 4, 12), TARMAC)
    fronts = [(site.picture(neon(words, colour)), site.picture(shop_window(site.dice, colour)), colour)
              for words, colour in SHOPS]
    shops = iter(fronts * 5)
    truck = site.picture(neon('TACOS', AMBER))
    for heading in (0, 180):
        with site.at(heading=heading):
            road(site)
            lot_end(site, truck)
            for x in (-20, 20):
                site.floor((x, -0.02, 27), 12, 12, TARMAC)
            fittings.ribbon(site, (-3.4, 6.2, FRONTS - 1.5), 26, 1)
            with site.at(0, 0, FRONTS):
                terrace(site, -56.1, ((4, 5), (4, 3), (3, 4), (4, 3), (3, 2), (4, 4), (3, 3), (4, 5), (4, 3)), shops)
            with site.at(heading=90):
                lot_side(site)
                with site.at(0, 0, SIDE):
                    terrace(site, -30.6, ((4, 4), (4, 3)), shops)
                    terrace(site, 3.4, ((4, 2), (4, 4)), shops)
                    site.box((0, 0, 2), (6.9, 9.5, 4), paint('#B07868', 'Brick'), SNOW)
                    site.lamp((0, 7, -3), AMBER, 9, 1)
    with site.at(SIDE, 0, 0, 90):
        fittings.doorway(site, JOINERY.wall, site.picture(lettering('SUBWAY', WHITE, rgb('#187048'))), '#C8FFE0')
        fittings.screen(site, 'AdvertScreen', (0, 7.2, -0.6), 5.4, IRON)
    with site.at(-SIDE, 0, 0, -90):
        fittings.scoreboard(site, (0, 6.6, -0.6), 6, IRON)
    fittings.screen(site, 'BigScreen', (-3.4, 10.2, FRONTS - 1.8), 10.5, IRON)
    with site.at(heading=180):
        fittings.screen(site, 'AdvertScreen', (-3.4, 10, FRONTS - 1.8), 9, IRON)
    fittings.runner(site, SIDE, IRON.shade(1.6), JOINERY.cap)
    fittings.benches(site, JOINERY, NIGHT, JOINERY.cap.colour)
    fittings.side_stands(site, JOINERY, 0.85, 4)
    towers(site)
    sky(site)
    site.save(DAYLIGHT, grade_ice)
