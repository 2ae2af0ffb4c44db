"""Pinewood Barn: a small town's rink under a timber roof. The morning sun falls through its windows onto the ice."""
import numpy as np

import fittings
import props
from baking import Daylight, Sun
from building import Site
from fittings import Joinery, lettering
from noise import blend, step
from paints import BRASS, CHALK, IRON, LAMPLIGHT, LIT_PICTURE, PICTURE, PINE_WOOD, SCARLET, SNOW, TIMBER, glowing, paint
from palette import rgb
from plan import pairs, stations
from sky import Sky

SIDE, END = 22, 41
SECTION = np.array(((SIDE, 7), (16, 16), (0, 22.5)))    # eaves, knee and ridge of the roof
BAYS = np.linspace(-END, END, 11)
BARN_RED, BOARDING = paint('#B5382E', 'Planks'), paint('#B9814C', 'Planks')
FLOORBOARDS = paint('#C08C5C', 'Planks')
SILL = 0.1      # the walls reach below the floor, or the snow outside would shine through
BEAM, HAY = paint('#5E3820'), paint('#E8BE5A', 'Asphalt')
JOINERY = Joinery(floor=PINE_WOOD, wall=BARN_RED, cap=CHALK, seat=paint('#2F7A58', 'Planks'))
CREAM, BROWN, GREEN = rgb('#FFF1D0'), rgb('#5E3820'), rgb('#23664A')
BULBS = [rgb(code) for code in ('#FFD080', '#FF7050', '#FFD080', '#70E090', '#FFD080', '#70B0FF')]
DAYLIGHT = Daylight(above=rgb('#F0E2D6'), below=rgb('#E0C8B0'), suns=[Sun(105, 40, rgb('#FFE9C0'), 1.25, 0.8)])


def slope(site, lower, upper, near, far):
    site.patch([[(x, y, z) for z in (far, near)] for x, y in (upper, lower)], BOARDING)


def half_roof(site):
    """The east half: a boarded wall, a row of tall windows in the steep part, and boards up to the ridge."""
    eaves, knee, ridge = SECTION
    sill, lintel = eaves + (knee - eaves) * 0.14, eaves + (knee - eaves) * 0.92
    for near, far in pairs(BAYS):
        site.wall((SIDE, far), (SIDE, near), -SILL, eaves[1], BARN_RED)
        for lower, upper in ((eaves, sill), (lintel, knee), (knee, ridge)):
            slope(site, lower, upper, near, far)
        slope(site, sill, lintel, near, near + 1.5)
        slope(site, sill, lintel, far - 1.5, far)
        for z in np.linspace(near + 1.5, far - 1.5, 4):
            site.tube([(*lintel, z), (*sill, z)], 0.14, CHALK)
        for share in (0, 1 / 3, 2 / 3, 1):
            site.tube([(*(sill + (lintel - sill) * share), z) for z in (near + 1.5, far - 1.5)], 0.12, CHALK)
    for x, y in (eaves, knee, (knee + ridge) / 2):
        site.tube([(x - 0.2, y - 0.2, z) for z in BAYS[::2]], 0.3, BEAM)
    for z in BAYS:
        corners = [(x - 0.35, y - 0.25, z) for x, y in ((SIDE, 0 if z else 5.5), *SECTION)]
        for ends in pairs(corners):
            site.tube(ends, 0.45, BEAM)
        site.tube([(0, 17.6, z), (11.6, 17.6, z)], 0.3, BEAM)
        site.tube([(0, 17.6, z), (6, 19.8, z)], 0.2, BEAM)
    for number, z in enumerate(BAYS[1:-1]):
        hanging_lamp(site, (9, 16.2, z), number % 2 == 0)
        site.layout.perimeter.append(site.world((15.2, 15.2, z)))
    for near, far in pairs(BAYS):
        fittings.fairy_lights(site, (SIDE - 0.9, 6.8, near), (SIDE - 0.9, 6.8, far), 0.9, BULBS, 1)
        site.lamp((SIDE - 2, 6, (near + far) / 2), LAMPLIGHT.colour, 7, 0.7)


def hanging_lamp(site, place, carries_beam):
    site.turned(place, [(0.04, 1.4), (0.12, 0.55), (0.8, 0)], paint('#2F7A58'), 7)
    site.turned(place, [(0.8, 0), (0, -0.2)], LAMPLIGHT, 7)
    site.lamp(np.subtract(place, (0, 1, 0)), LAMPLIGHT.colour, 12, 0.5)
    if carries_beam:
        fittings.mount(site, np.subtract(place, (0, 0.3, 0)))
    else:
        site.bulb(np.subtract(place, (0, 0.3, 0)), LAMPLIGHT.colour, 1.6)


def gable(site):
    """Boarded below, and above all window."""
    for left in (-SIDE, -SIDE / 3, SIDE / 3):
        site.wall((left, END), (left + SIDE * 2 / 3, END), -SILL, 4.2, BARN_RED)
    site.box((0, 4.2, END), (2 * SIDE, 0.35, 0.9), CHALK, under=True)
    for x in np.linspace(-16.5, 16.5, 7):
        site.tube([(x, np.interp(-abs(x), -SECTION[:, 0], SECTION[:, 1]), END), (x, 0, END)], 0.28, BEAM)
    site.tube([(-18.3, 12.5, END), (18.3, 12.5, END)], 0.22, BEAM)
    for left, right in pairs(np.linspace(-16.5, 16.5, 4)):
        fittings.fairy_lights(site, (left, 4.1, END - 0.6), (right, 4.1, END - 0.6), 0.7, BULBS, 0.9)


def bleachers(site):
    fittings.side_stands(site, JOINERY, 0.92, 6)
    for heading in (90, -90):
        with site.at(heading=heading):
            for number, x in enumerate((-28.7, -20.5, -12.3, 12.3, 20.5, 28.7)):
                fittings.banner(site, (x, 5.6, SIDE - 0.3), 1.3, number)
            for x in (-15.8, 15.8):
                fittings.ribbon(site, (x, 4, 21.1), 11, 0.6)
    with site.at(-SIDE + 0.6, 0, 0, -90):
        fittings.screen(site, 'AdvertScreen', (0, 5.2, -0.9), 4.2, BEAM)
    with site.at(SIDE, 0, 0, 90):
        fittings.doorway(site, TIMBER, site.picture(lettering('GO TEAM!', CREAM, GREEN)))
    fittings.runner(site, SIDE, paint('#3A3F4C', 'Asphalt'), BRASS)


def kiosk(site, words, cloth):
    site.box((0, 0, 0.1), (4.4, 1.05, 0.7), JOINERY.seat, PINE_WOOD)
    site.box((0, 0, 1.9), (4.4, 3, 0.3), PINE_WOOD)
    for x in (-2.1, 2.1):
        site.tube([(x, 2.7, -0.1), (x, 1, -0.1)], 0.07, CHALK)
    props.awning(site, 4.8, (2.65, -0.5), (3.2, 2), (cloth, CHALK), 0.6)
    site.panel((0, 3.55, 0.3), 3.8, 0.95, LIT_PICTURE, site.picture(lettering(words, CREAM, BROWN)))
    site.turned((-1.3, 1.05, 0.1), [(0, 0.75), (0.28, 0.6), (0.28, 0)], BRASS)
    for x in (-0.4, 0.1, 0.6, 1.4):
        site.turned((x, 1.05, 0), [(0, 0.2, TIMBER), (0.11, 0.22), (0.09, 0)], site.pick((CHALK, SCARLET)), 5)
    site.lamp((0, 2.1, 0.2), LAMPLIGHT.colour, 5, 1.3, halo=0.9)


def resurfacer(site):
    """The machine that makes the ice smooth, with its nose towards -z."""
    blue = paint('#2C74D8')
    site.box((0, 0.35, 0), (1.9, 0.75, 3.7), blue)
    site.box((0, 1.1, -0.65), (1.85, 0.85, 2.4), CHALK, taper=(0.9, 0.85))
    site.box((0, 0.05, 2.05), (2.2, 0.4, 0.6), paint('#FFC72C'))
    site.box((0.4, 1.1, 1.55), (0.65, 0.85, 0.2), SCARLET)
    site.tube([(0.4, 1.1, 0.7), (0.4, 1.75, 0.95)], (0.04, 0.2), IRON, 6)
    site.turned((-0.5, 1.95, 0.2), [(0, 0.25), (0.13, 0.18), (0.13, 0)], glowing('#FFA030'), 5)
    for side in (-1, 1):
        site.panel((side * 0.6, 0.8, -1.87), 0.32, 0.22, LAMPLIGHT)
        for z in (-1.1, 1.1):
            props.wheel(site, (side * 0.9, 0.42, z), 0.42)


def hay_bale(site):
    site.box((0, 0, 0), (1.3, 0.6, 0.75), HAY, taper=(0.95, 0.92))
    for x in (-0.33, 0.33):
        site.box((x, 0, 0), (0.05, 0.62, 0.77), BEAM)


def festive_tree(site):
    props.pine(site, paint('#48B078'), 9)
    site.ball((0, 5.1, 0), 0.2, glowing('#FFE070'), 5)
    for number, height in enumerate(np.linspace(0.5, 4.4, 26)):
        reach = 1.9 * (1 - height / 5.3)
        site.bulb((reach * np.sin(number * 2.4), height, reach * np.cos(number * 2.4)), BULBS[number % len(BULBS)], 0.4)
    for x, z, wrapping in ((-1.5, -1.3, SCARLET), (-0.5, -1.9, BRASS), (1.3, -1.5, paint('#2C74D8'))):
        site.box((x, 0, z), (0.6, 0.45, 0.55), wrapping, CHALK)
    site.lamp((0, 2, -2), LAMPLIGHT.colour, 6, 0.7)


def end_floor(site, words, cloth):
    """Behind a goal: a few steps for the keenest, a kiosk, a tree and bales to sit on."""
    with site.at(0, 0, 33.6):
        fittings.stand(site, 8, 4, JOINERY, 0.95)
    with site.at(-8.2, 0, 34.2, -18):
        kiosk(site, words, cloth)
    with site.at(13.6, 0, 31.6, 30, 1.15):
        festive_tree(site)
    with site.at(8.6, 0, 33.6, 112):
        resurfacer(site)
    site.lamp((7, 3.5, 30.5), CREAM, 9, 1)
    way = stations(2, 6, ())
    fittings.onlookers(site, way[4:7], (1.2,), 0.95, JOINERY)
    fittings.onlookers(site, way[-8:-4], (1.2, 2.1), 0.95, JOINERY)
    props.scatter(site, hay_bale, ((-12.8, 32), (-14.2, 30.6), (-13.5, 0.6, 31.3), (-16, 27), (16.4, 26),
                                   (16.8, 24.2), (-5.2, 32.3)))
    props.scatter(site, props.barrel, ((-11.6, 33.6), (-17.5, 29), (17.8, 28), (5.1, 32.6), (-19.5, 37), (19, 38),
                                       (20, 36.8)))
    props.scatter(site, props.crate, ((-18, 38.5), (-16.8, 39), (-17.4, 0.93, 38.8), (-19.5, 24)))
    props.scatter(site, props.lantern, ((-15.9, 22.4), (15.2, 22.4), (-4.6, 33.3), (4.6, 33.3)))


def village(site):
    props.scatter(site, props.pine, props.around(site, 100, 56, 110, lambda x, z: abs(z) > 46 or abs(x) < 62), (1.7, 3))
    for x, z, colour in ((-20, 70, '#C9483A'), (19, 66, '#E8B84A'), (-16, -68, '#4A86C8'), (14, -74, '#C9483A')):
        with site.at(x, 0, z, 10 if z > 0 else 170, 1.3):
            props.house(site, paint(colour, 'Planks'))


def sky(site):
    picture = Sky(1, (0, '#FFEBD0'), (9, '#BFE2FA'), (30, '#6DB4F2'), (90, '#3C82DC'))
    picture.orb(105, 40, 2.5, '#FFFFFF', '#FFF6D8', 14)
    picture.cumulus(13, (14, 38), 9, '#FFFFFF', '#C4D6F2')
    picture.mountains(22, 21, '#8FA6D2', '#6A80B8', '#D6E4F4', ('#FFFDF6', '#B9CBF0'))
    picture.forest(4, '#4F8490', '#D6E4F4')
    picture.save(site)


def grade_ice(light, x, z):
    """Cool in the shade of the roof, and warm where a window's sun lies."""
    return blend(np.array(rgb('#D0DCF0')), rgb('#FFF6E4'), step(0.85, 1.25, light[..., 0]))


def build():
    site = Site('barn')
    site.ground((0.15, 4, 11), FLOORBOARDS)
    for heading, words, cloth in ((0, 'HOT COCOA', SCARLET), (180, 'SKATE HIRE', paint('#2F7A58'))):
        with site.at(heading=heading):
            half_roof(site)
            gable(site)
            end_floor(site, words, cloth)
            for x in (-16.5, 16.5):
                site.floor((x, -0.02, 34), 11, 14, FLOORBOARDS)
            for z in BAYS[1:5]:
                fittings.bunting(site, (-12, 17.3, z), (12, 17.3, z), 1.5, 1)
    site.ground((10.9, 30, 150), SNOW, -0.08)
    bleachers(site)
    fittings.benches(site, JOINERY, CREAM, GREEN)
    fittings.screen(site, 'BigScreen', (0, 8, END - 1), 9, BEAM)
    site.panel((0, 11.9, END - 0.9), 11, 1.83, PICTURE, site.picture(lettering('PINEWOOD BARN', CREAM, GREEN, 96, 6)))
    fittings.scoreboard(site, (11, 6.6, END - 1), 5, BEAM)
    with site.at(heading=180):
        fittings.scoreboard(site, (0, 7.2, END - 1), 7, BEAM)
    village(site)
    sky(site)
    site.save(DAYLIGHT, grade_ice)
