"""Frostbite Harbour: a rink swept on the sea ice between frozen-in ships, on a bright, cold day."""
import numpy as np

import fittings
import props
import ships
from baking import Daylight, Sun
from building import Site, heading_of
from fittings import Joinery, lettering
from noise import blend, cells, clouds, step
from paints import BRASS, CHALK, IRON, PICTURE, ROPE, SCARLET, SNOW, TIMBER, glowing, paint
from palette import WHITE, rgb
from plan import stations
from sky import Sky

QUAY = 60
SEA_ICE, DRIFTWOOD, GRANITE = paint('#FFFFFF', 'Floes', 0.15), paint('#B89878', 'Planks'), paint('#8C94A8', 'Stone')
JOINERY = Joinery(floor=DRIFTWOOD, wall=paint('#2A78A8', 'Planks'), cap=CHALK, seat=paint('#E8603C', 'Planks'))
HULLS = [paint(code, 'Planks') for code in ('#E04434', '#28A078', '#FFBC30', '#3070D0')]
FACADES = [paint(code, 'Planks') for code in ('#D8443A', '#F4BC3C', '#3C86CC', '#F0EADC', '#38A080', '#E8803C')]
ORANGE, DEEP = paint('#FF8A1E'), rgb('#16466C')
SUN = Sun(250, 38, rgb('#FFF0D4'), 1.0, 0.7)
DAYLIGHT = Daylight(above=rgb('#BCD2F4'), below=rgb('#D8E4F0'), suns=[SUN])


def pile(site):
    site.turned((0, 0, 0), [(0, 1.75, SNOW), (0.27, 1.62, SNOW), (0.25, 1.5), (0.27, 0)], TIMBER, 6)
    site.turned((0, 1, 0), [(0.26, 0.26), (0.33, 0.13), (0.26, 0)], ROPE, 6)


def jetty(site, width, rows, joinery, light):
    fittings.stand(site, width, rows, joinery, light, 0.5)
    props.scatter(site, pile, [(x, -0.45) for x in np.linspace(-width / 2, width / 2, round(width / 4) + 1)])


def penguin(site):
    coat, sides = paint('#232A44'), 10
    body = [(0, 1.02), (0.12, 0.98), (0.19, 0.86), (0.2, 0.74), (0.3, 0.4), (0.29, 0.2), (0.2, 0.03)]
    site.turned((0, 0, 0), body, coat, sides)
    edge = np.pi / sides    # the body's sides meet at this angle from the middle of each

    def outwards(height, turn=0):
        """A little before the body at these heights, and at these angles from the front."""
        radius = np.interp(height, *np.array(body[::-1]).T[::-1])
        return radius * np.cos(edge) / np.cos((turn + edge) % (2 * edge) - edge) + 0.01

    # The belly has corners where it crosses an edge of the body, which would else stick out of it.
    height, reach = np.array(((0.7, 8), (0.67, 18), (0.6, 33), (0.4, 45), (0.2, 43), (0.11, 32), (0.07, 18))).T[..., None]
    turn = np.radians(np.hstack((-reach, -reach.clip(max=18), reach.clip(max=18), reach)))
    out = outwards(height, turn)
    site.patch(np.dstack((out * np.sin(turn), height + 0 * turn, -out * np.cos(turn))), CHALK)

    site.tube([(0, 0.82, -0.14), (0, 0.78, -0.38)], (0.06, 0), ORANGE, 3)
    for side in (-1, 1):
        site.floor((side * 0.12, 0.04, -0.24), 0.17, 0.24, ORANGE)
        site.tube([(side * 0.2, 0.66, 0), (side * 0.36, 0.5, 0), (side * 0.46, 0.28, 0)], (0.07, 0.09, 0.02), coat, 3)
        with site.at(heading=side * -36):
            for size, depth, colour in ((0.042, 0, CHALK), (0.022, 0.006, IRON)):
                rim = [(size * np.sin(a), 0.915 + 0.86 * size * np.cos(a)) for a in np.linspace(0, 2 * np.pi, 10)]
                site.patch([[(x, y, -outwards(y) - depth) for x, y in ring] for ring in (rim, [(0, 0.915)] * len(rim))], colour)


def buoy(site):
    with site.at(roll=9):
        site.turned((0, 0, 0), [(0.16, 1.9), (0.3, 1.32), (0.31, 1.3, CHALK), (0.38, 0.95, CHALK), (0.385, 0.93), (0.45, 0.6),
                                (0.85, 0.5), (0.8, -0.2)], SCARLET, 10)
        site.ball((0, 2.05, 0), 0.22, glowing('#FFE070'), 9)


def anchor(site):
    with site.at(roll=14):
        site.tube([(0, 2.3, 0), (0, 0.1, 0)], 0.12, IRON)
        site.tube([(-0.55, 1.9, 0), (0.55, 1.9, 0)], 0.09, IRON)
        site.tube([(-1.05, 1, 0), (-0.75, 0.35, 0), (0, 0.1, 0), (0.75, 0.35, 0), (1.05, 1, 0)],
                  (0, 0.2, 0.13, 0.2, 0), IRON)


def iceberg(site):
    blue = paint('#84D4F4', glow=0.3)
    for x, z, size in ((0, 0, 1), (0.8, 0.2, 0.6), (-0.7, -0.3, 0.45)):
        with site.at(x, 0, z, site.dice.uniform(0, 90), size):
            site.box((0, 0, 0), (1.5, 0.7, 1.3), blue, taper=(0.7, 0.7))
            site.box((0, 0.7, 0), (1.05, 0.7, 0.91), paint('#F0FAFF', glow=0.25), taper=(0.35, 0.1))


def lighthouse(site):
    site.turned((0, 0, 0), [(0, 3, SNOW), (6, 2.8, SNOW), (7, 2), (9, 0)], GRANITE, 7)
    for band in range(6):
        site.turned((0, 2.8 + band * 3.2, 0), [(3.2 - band * 0.2, 3.2), (3.4 - band * 0.2, 0)],
                    (SCARLET, CHALK)[band % 2], 10)
    site.turned((0, 22, 0), [(0, 0.9), (3.2, 0.9), (3.2, 0.2), (2.1, -0.8)], IRON, 10)
    site.turned((0, 22.9, 0), [(1.6, 2.4), (1.6, 0)], glowing('#FFE890'), 8)
    site.turned((0, 25.3, 0), [(0, 2.4), (2.3, 0), (0, 0)], SCARLET, 8)
    site.bulb((0, 24.1, -1.6), rgb('#FFE890'), 5)


def crane(site):
    yellow = paint('#FFB820', 'Plates')
    site.box((0, 0, 0), (3.6, 10, 3.6), yellow, taper=(0.5, 0.5))
    site.box((0, 10, 0.6), (3.2, 2.8, 4.6), SCARLET, SNOW, under=True)
    site.tube([(0, 11, -1), (0, 21, -12)], (0.7, 0.3), yellow)
    site.tube([(0, 12.8, 2.4), (0, 21, -12), (0, 13, -12)], 0.07, IRON, 3)
    site.box((0, 10.6, -12), (5.5, 2.4, 2.4), HULLS[1], SNOW, under=True)


def town(site):
    """A quay with a row of warehouses, and more houses up the hill."""
    site.box((0, 0, QUAY + 10), (150, 2, 20), GRANITE, SNOW)
    site.box((0, 0, QUAY + 32), (160, 9, 34), SNOW, taper=(0.85, 0.6))
    for number, x in enumerate(np.arange(-60, 61, 8.6)):
        with site.at(x, 2, QUAY + 8 + site.dice.uniform(0, 1.5)):
            props.house(site, FACADES[number % len(FACADES)], size=(7.6, site.pick((6, 8.6, 8.6, 11)), 8))
    for x in np.arange(-48, 50, 16):
        with site.at(x, 9, QUAY + 28, site.dice.uniform(-20, 20), 1.15):
            props.house(site, site.pick(FACADES))
    props.scatter(site, props.pine, [(x + 8, 9, QUAY + site.dice.uniform(24, 34)) for x in range(-64, 60, 16)],
                  (2.2, 3.2))
    with site.at(27, 2, QUAY + 1, 30):
        crane(site)


def moorings(site):
    with site.at(-27, 0, 3, 0):
        ships.tall_ship(site)
        for x in (3.9, 3):
            fittings.seat_row(site, (x, 4.2, -11), (x, 4.2, 9), 1, 0.85)
        for z, height in ((-9, 13.6), (2, 17.2), (12.5, 14.2)):
            fittings.mount(site, (1.2, height, z))
    with site.at(28, 0, 24, 8):
        ships.steamer(site)
        fittings.seat_row(site, (-3.6, 4, 8), (-3.6, 4, -9), 1, 0.85)
        fittings.mount(site, (-0.4, 15, 9))
    with site.at(29, 0, -25, 172):
        ships.steamer(site, paint('#23806C', 'Plates'), paint('#E8503C', 'Plates'))
        fittings.mount(site, (0.4, 15, 9))
    with site.at(-16, 0, -66, 70, 0.9):
        ships.tall_ship(site, paint('#30344C', 'Planks'), paint('#C03838', 'Planks'), ships.CANVAS)
    for number, (x, z) in enumerate(((-17, 47), (15, 50), (-36, 36), (20, -52), (-27, -36))):
        with site.at(x, 0, z, site.dice.uniform(40, 140), 1.5, site.dice.uniform(-5, 5)):
            ships.cutter(site, HULLS[number % 4])


def side(site):
    for x in (-15.6, 15.6):
        fittings.ribbon(site, (x, 3.7, 19.4), 11, 0.6)
    for number, x in enumerate((-21.1, -10.1, 10.1, 21.1)):
        site.tube([(x, 7.4, 19.4), (x, 0, 19.4)], 0.11, CHALK)
        fittings.banner(site, (x, 5.8, 19.2), 1.3, number, 1)
        site.layout.perimeter.append(site.world((x, 7.5, 19.4)))


def end(site, hulls):
    with site.at(0, 0, 34):
        jetty(site, 7.5, 3, JOINERY, 1)
    with site.at(-9.6, 0, 33.9, 68, 1, 4):
        ships.cutter(site, hulls[0])
    with site.at(11.6, 0, 33, 140, 1.1, -6):
        ships.dinghy(site, hulls[1])
    for x, z in ((5.2, 32.2), (6.1, 32.5), (7, 31.9), (6.6, 33.3), (-14.9, 24), (-15.3, 25)):
        with site.at(x, 0, z, site.dice.uniform(-30, 30) + (15 if x > 0 else -80), site.dice.uniform(1, 1.45)):
            penguin(site)
    way = stations(2, 6, ())
    fittings.onlookers(site, way[4:7], (1.2,), 1, JOINERY)
    props.scatter(site, buoy, ((8.6, 35.2), (-16.4, 28.6)))
    props.scatter(site, props.crate, ((15, 29.4), (16.1, 28.6), (15.5, 0.93, 29), (17, 24)), lid=SNOW)
    props.scatter(site, props.barrel, ((14.2, 30.6), (17.4, 25.6), (-4.9, 32.3)))
    props.scatter(site, props.drift, ((-13, 29.4), (10, 30.6), (4, 39), (-7, 39), (18, 32), (-19, 33)), (0.8, 1.5))
    with site.at(-12.9, 0, 28.6, -45):
        anchor(site)
    for x in (-14, 14):
        with site.at(x, 0, 38, heading_of((x, 30))):
            fittings.floodlight(site, 11, TIMBER)
            site.layout.perimeter.append(site.world((0, 8, 0)))


def boathouse(site):
    with site.at(0, 0, 4):
        props.house(site, FACADES[0], size=(7.4, 4.6, 8))
    fittings.doorway(site, CHALK, site.picture(lettering('ALL ABOARD', WHITE, DEEP)))


def sky(site):
    picture = Sky(6, (0, '#EAF8FC'), (8, '#AEE4F8'), (28, '#58B4F0'), (90, '#2874D8'))
    picture.orb(SUN.heading, SUN.height, 2.6, '#FFFFFF', '#FFFCE8', 12)
    picture.cumulus(14, (7, 36), 10, '#FFFFFF', '#BCD8F4')
    picture.mountains(13, 17, '#8CB0D8', '#6488C0', '#D4ECF8', ('#FFFFFF', '#B4D0F4'))
    picture.save(site)


def grade_ice(light, x, z):
    """Green sea ice with pale old cracks, under the shadows of masts and sails."""
    dice = np.random.default_rng(2)
    number, edge = cells(dice.uniform(0, 1, (34, 2)) * x.shape, x.shape)
    floes = blend(np.array(rgb('#DAF4F6')), rgb('#F0FCFA'),
                  (dice.uniform(0, 1, 34)[number] + 0.15 * clouds(dice, x.shape, 9)).clip(0, 1))
    floes = blend(floes, WHITE, (1 - step(0, 2.4, edge + 0.5 * clouds(dice, x.shape, 2))) * 0.8)
    return floes * blend(np.array((0.85, 0.9, 0.98)), WHITE, step(0.7, 1.02, light[..., 0]))


def build():
    site = Site('harbour', 6)
    site.ground((0.15, 4, 12, 32, 160), SEA_ICE)
    for heading, hulls in ((0, HULLS[:2]), (180, HULLS[2:])):
        with site.at(heading=heading):
            end(site, hulls)
            with site.at(heading=90):
                side(site)
    fittings.side_stands(site, JOINERY, 1, 4, jetty)
    moorings(site)
    town(site)
    with site.at(-33, 0, 53, -30):
        lighthouse(site)
    with site.at(23, 0, 0, 90):
        boathouse(site)
    props.scatter(site, iceberg, props.around(site, 22, 78, 125, lambda x, z: z < 35), (7, 15))
    fittings.screen(site, 'BigScreen', (0, 7.4, 42), 9, JOINERY.wall, legs=0)
    site.panel((0, 11.1, 42), 9.6, 1.6, PICTURE, site.picture(lettering('FROSTBITE HARBOUR', WHITE, DEEP, 96, 6)))
    with site.at(heading=180):
        fittings.scoreboard(site, (-4, 5.4, 42), 6, JOINERY.wall, legs=0)
        fittings.screen(site, 'AdvertScreen', (4, 5.4, 42), 6, JOINERY.wall, legs=0)
    fittings.runner(site, 23, DRIFTWOOD, BRASS)
    fittings.benches(site, JOINERY, WHITE, DEEP)
    sky(site)
    site.save(DAYLIGHT, grade_ice)
