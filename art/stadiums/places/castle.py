"""Dragonspire Court: a tournament in a castle's yard at sunset. Walls and towers throw long shadows over the ice."""
import numpy as np

import fittings
import props
from baking import Daylight, Sun
from building import Site, heading_of
from fittings import Joinery, lettering
from noise import blend, step
from paints import BRASS, CHALK, IRON, LAMPLIGHT, PINE_WOOD, SCARLET, SNOW, TIMBER, paint
from palette import rgb
from plan import stations
from sky import Sky

SIDE, END, WALL = 26, 44, 8.5
ASHLAR, DARK_STONE, YARD = paint('#D8C8BC', 'Stone'), paint('#A0949C', 'Stone'), paint('#B4A4A4', 'Cobbles')
SLATE, TILES = paint('#3F62C0', 'Shingles'), paint('#D04438', 'Shingles')
CRIMSON, AZURE, SAFFRON = paint('#C42A3C'), paint('#2F58C0'), paint('#FFC840')
JOINERY = Joinery(floor=PINE_WOOD, wall=paint('#9C2838', 'Planks'), cap=BRASS, seat=TIMBER)
GILT, WINE = rgb('#FFD870'), rgb('#6C1828')
SUN = Sun(240, 26, rgb('#FFD49C'), 1.9, 1)
DAYLIGHT = Daylight(above=rgb('#B4ACDC'), below=rgb('#C09CA0'), suns=[SUN])


def curtain(site, left, right):
    """A stretch of wall whose inner face lies at z = 0, with a walk, merlons and buttresses."""
    middle, length = (left + right) / 2, right - left
    site.box((middle, 0, 1.3), (length, WALL, 2.6), ASHLAR, SNOW)
    site.box((middle, WALL - 0.7, -0.2), (length, 0.7, 0.5), DARK_STONE, SNOW, under=True)
    for x in np.linspace(left + 1.3, right - 1.3, round(length / 2.9)):
        site.box((x, WALL, 0.1), (1.6, 1.5, 0.8), ASHLAR, SNOW)
    for number, x in enumerate(np.linspace(left, right, round(length / 6) * 2 + 1)[1:-1]):
        if number % 2:
            site.box((x, 0, -0.4), (1.1, 6, 1), DARK_STONE, SNOW, taper=(1, 0.4))
            site.layout.perimeter.append(site.world((x, 6.6, -0.7)))
        else:
            fittings.banner(site, (x, 5.9, -0.15), 1.7, number // 2)


def tower(site, radius, height, roof, pennant=SAFFRON):
    crown = radius * 1.22
    site.turned((0, 0, 0), [(crown, height), (crown, height - 1.9), (radius, height - 3, DARK_STONE),
                            (radius, height - 3.3),
                            (radius * 1.08, 0)], ASHLAR, 10)
    peak = height + radius * 2.5
    site.turned((0, 0, 0), [(0, peak), (crown * 0.5, height + radius), (crown * 1.2, height - 0.2),
                            (crown, height - 0.1)], roof, 10)
    with site.at(heading=60 - site.heading):
        props.flag(site, (0, peak - 0.3, 0), 2.8, pennant, 3.6)
    for number, heading in enumerate(range(0, 360, 72)):
        with site.at(heading=heading):
            arched_window(site, (0, height - 5.2 - number % 2 * 3, -radius * 0.99 - 0.02), 0.8)


def arched_window(site, middle, width):
    x, y, z = middle
    site.patch([[(x + side * half * width, y + up * width, z) for side in (-1, 1)]
                for half, up in ((0.02, 1.3), (0.4, 0.95), (0.5, 0.5), (0.5, -1))], LAMPLIGHT)


def keep(site):
    site.box((0, 0, 0), (26, 21, 14), ASHLAR, SNOW)
    site.box((0, 19.6, 0), (27.2, 1.4, 15.2), DARK_STONE, SNOW, under=True)
    site.roof((0, 21, 1), (15, 10, 12), SLATE, ASHLAR)
    for x in np.linspace(-9, 9, 7):
        site.box((x, 21, -7.2), (1.6, 1.4, 0.8), ASHLAR, SNOW)
        arched_window(site, (x, 16.6, -7.05), 1.1)
    arched_window(site, (0, 25, -5.05), 1.9)
    for x, z, radius, height, roof in ((-13, -6, 3, 26, SLATE), (13, -6, 3, 26, SLATE), (-6, 9, 3.8, 39, TILES),
                                       (7, 8, 2.6, 33, SLATE), (23, 8, 3.2, 21, TILES), (-24, 6, 2.6, 23, TILES)):
        with site.at(x, 0, z):
            tower(site, radius, height, roof)


def walls(site):
    for heading in (0, 180):
        with site.at(heading=heading):
            with site.at(0, 0, END):
                curtain(site, -SIDE + 3, SIDE - 3)
            with site.at(SIDE, 0, 0, 90):
                curtain(site, -END + 3, -7)
                curtain(site, 7, END - 3)
                site.box((0, 0, 1.2), (10, 11.5, 3.4), DARK_STONE, SNOW)
                for x in (-3, 0, 3):
                    site.box((x, 11.5, 0), (1.6, 1.4, 0.9), DARK_STONE, SNOW)
                for x in (-6.2, 6.2):
                    with site.at(x, 0, 1):
                        tower(site, 2.1, 13.5, SLATE, CRIMSON)
                    fittings.mount(site, (x, 12.4, -1.8))
            for x in (-SIDE, SIDE):
                with site.at(x, 0, END, heading_of((x, END))):
                    tower(site, 4.3, 16, TILES)
                    fittings.mount(site, (0, 15, -5.5))
    with site.at(SIDE - 0.5, 0, 0, 90):
        fittings.doorway(site, ASHLAR, site.picture(lettering('CHAMPIONS', GILT, WINE)), '#FFB860')
        fittings.screen(site, 'AdvertScreen', (0, 8, -0.6), 5.2, TIMBER)
    with site.at(-SIDE + 0.5, 0, 0, -90):
        fittings.scoreboard(site, (0, 8.2, -0.6), 6.5, TIMBER)
    with site.at(0, 0, END + 14):
        keep(site)
    for x, z, radius, height in ((-9, -END - 9, 4, 24), (3, -END - 13, 3, 31), (13, -END - 7, 2.6, 18)):
        with site.at(x, 0, z):
            tower(site, radius, height, SLATE if x < 0 else TILES)


def pavilion(site, width, rows, joinery, light):
    """A stand whose back rows sit under striped cloth: crimson in the north, azure in the south."""
    fittings.stand(site, width, rows, joinery, light)
    fittings.ribbon(site, (0, 0.45, -0.17), width - 0.4, 0.5)
    cloth = CRIMSON if site.origin[2] > 0 else AZURE
    back, eaves = rows * fittings.ROW_DEPTH, rows * fittings.ROW_RISE + 2.4
    props.awning(site, width + 0.4, (eaves, back - 2.6), (eaves + 1.2, back + 0.2), (cloth, CHALK), 1.3)
    for x in np.linspace(-width / 2, width / 2, 3):
        site.tube([(x, eaves, back - 2.5), (x, 0, back - 2.5)], 0.09, BRASS)
    for x in (-width / 2, width / 2):
        props.flag(site, (x, 0, back), eaves + 3, cloth, 2)


def lists(site):
    fittings.side_stands(site, JOINERY, 0.92, 7, pavilion)
    props.scatter(site, brazier, [(x, z) for x in (-14.4, 14.4) for z in (-22, -9.8, 9.8, 22)])
    fittings.runner(site, SIDE, CRIMSON, SAFFRON)


def brazier(site):
    site.box((0, 0, 0), (0.7, 1.05, 0.7), DARK_STONE, taper=(0.75, 0.75))
    site.turned((0, 1.05, 0), [(0, 0.25), (0.55, 0.4), (0.2, 0)], IRON, 12)
    props.flame(site, (0, 1.35, 0))


def tent(site, cloth):
    for number in range(10):
        angles = np.radians((number * 36 + 36, number * 36))
        site.patch([[(radius * np.sin(a), y, radius * np.cos(a)) for a in angles]
                    for radius, y in ((0.01, 4.4), (1.1, 3.1), (2.3, 2.3), (2.05, 2), (2.2, 0))],
                   (cloth, CHALK)[number % 2])
    props.flag(site, (0, 4.3, 0), 1.2, cloth, 1.4)


def knight(site):
    """A suit of armour on a plinth, with a hockey stick for a halberd."""
    steel = paint('#C4CCE0')
    site.box((0, 0, 0), (1, 0.7, 1), DARK_STONE, SNOW)
    for side in (-1, 1):
        site.tube([(side * 0.16, 1.6, 0), (side * 0.22, 0.7, 0)], (0.17, 0.12), steel, 5)
        site.ball((side * 0.45, 2.2, 0), 0.24, steel, 7)
    site.turned((0, 1.45, 0), [(0.15, 0.95), (0.42, 0.7), (0.26, 0.2), (0.38, 0)], steel, 9)
    site.turned((0, 2.4, 0), [(0, 0.5), (0.22, 0.36), (0.22, 0.26, IRON), (0.24, 0.16), (0.22, 0)], steel, 9)
    site.tube([(0, 2.85, 0), (0, 3.2, 0.15), (0, 3.05, 0.55)], (0.04, 0.13, 0), CRIMSON)
    site.tube([(0.62, 0.7, -0.2), (0.62, 3.1, -0.2), (1.1, 3.4, -0.2)], (0.04, 0.04, 0.08), PINE_WOOD)
    site.sheet([[(side * half - 0.42, y, -0.38) for side in (-1, 1)]
                for half, y in ((0.33, 2.05), (0.3, 1.5), (0.01, 1.1))], AZURE)


def catapult(site):
    for side in (-1, 1):
        site.box((side * 0.7, 0.35, 0), (0.22, 0.25, 3.4), TIMBER)
        site.tube([(side * 0.7, 0.5, -1.2), (side * 0.7, 1.9, -0.4), (side * 0.7, 0.5, 0.6)], 0.12, TIMBER)
        for z in (-1.2, 1.2):
            props.wheel(site, (side * 0.95, 0.48, z), 0.48, 0.18, IRON, PINE_WOOD)
    site.tube([(-0.8, 1.85, -0.4), (0.8, 1.85, -0.4)], 0.14, TIMBER)
    site.tube([(0, 0.5, -0.5), (0, 1.7, 2)], 0.11, PINE_WOOD)
    site.ball((0, 2, 2), 0.5, SNOW, 12)


def hoard(site):
    """What the dragons keep coming back for."""
    site.turned((0, 0, 0), [(0, 0.8), (0.5, 0.6), (1.3, 0)], paint('#FFC830', 'Cobbles'), 8)
    site.box((0.9, 0, -0.7), (1, 0.55, 0.65), JOINERY.wall, BRASS)
    site.box((0.9, 0.55, -0.35), (1, 0.6, 0.12), JOINERY.wall, BRASS)
    site.bulb((0, 0.8, 0), GILT, 0.9)


def yard_end(site):
    with site.at(0, 0, 34):
        pavilion(site, 9, 5, JOINERY, 0.92)
    way = stations(2, 6, ())
    fittings.onlookers(site, way[4:7], (1.3, 2.2), 0.9, JOINERY)
    fittings.onlookers(site, way[-7:-4], (1.3, 2.2), 0.9, JOINERY)
    for side in (-1, 1):
        with site.at(side * 5.7, 0, 33.9, side * 10):
            knight(site)
        props.scatter(site, brazier, ((side * 3.6, 32.3), (side * 9.4, 30.9)))
        props.scatter(site, tent, ((side * 15, 34), (side * 20.5, 28)), cloth=AZURE if side > 0 else CRIMSON)
        props.scatter(site, props.drift, [(side * x, z) for x, z in ((8, 42.8), (14, 43), (24.5, 36), (24, 24))],
                      (1.2, 2))
    with site.at(-9.4, 0, 34.6, 250):
        catapult(site)
    with site.at(9, 0, 34):
        hoard(site)
    props.scatter(site, props.barrel, ((-12.6, 31), (-13.5, 30.2), (12, 32.2), (17.3, 25.2), (-17, 25)))
    props.scatter(site, props.pine, ((-19, 39), (20, 38), (-11, 41)), (1.1, 1.6), sides=8)


def sky(site):
    picture = Sky(4, (0, '#FFC880'), (7, '#FF9C78'), (18, '#D870A0'), (36, '#7058B8'), (90, '#2C2C80'))
    picture.orb(SUN.heading, 19, 3.6, '#FFF8D8', '#FFD070', 20)
    picture.cumulus(15, (12, 42), 11, '#FFC8A0', '#B868A8')
    picture.mountains(20, 19, '#B07CA8', '#7C5C9C', '#E8A088', ('#FFD8C0', '#B090CC'))
    picture.save(site)


def grade_ice(light, x, z):
    """Gold where the sun reaches it, and violet in the shadows."""
    return blend(np.array(rgb('#CCCAF0')), rgb('#FFF4E8'), step(0.66, 1.06, light[..., 0]))


def build():
    site = Site('castle', 4)
    site.ground((0.15, 4, 11, 24), YARD)
    site.ground((24, 150), SNOW)
    walls(site)
    lists(site)
    for heading in (0, 180):
        with site.at(heading=heading):
            yard_end(site)
    fittings.benches(site, JOINERY._replace(wall=ASHLAR, cap=DARK_STONE, seat=SCARLET), GILT, WINE)
    fittings.screen(site, 'BigScreen', (0, 11.2, END - 1), 9.5, BRASS, legs=0)
    sky(site)
    site.save(DAYLIGHT, grade_ice)
