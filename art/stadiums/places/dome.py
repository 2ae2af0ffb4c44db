"""Crown Dome: the grand final in gold and violet. Round tiers rise to a glass dome under the northern lights."""
import numpy as np

import fittings
from baking import Daylight, Sun
from bowl import Tier, circle, ribbon, score_cube, suites, terrace
from building import Site, heading_of
from fittings import Joinery, lettering
from noise import blend, step
from paints import BRASS, CHALK, glowing, paint
from palette import rgb
from plan import pairs, stations, sweep
from sky import Sky

FLOOR_RADIUS, RIM_HEIGHT, APEX = 42, 20, 52
RING = circle(FLOOR_RADIUS, 32)
LOWER = Tier(9, 0.4, 2.2, 1.1, 0.55, 0.86, 0.66, 0.85)
UPPER = Tier(7, 10.5, 11.1, 1.2, 0.85, 0.7, 0.5, 0.95)
RIM = FLOOR_RADIUS + UPPER.row(UPPER.rows)[0]
STAGE, VELVET, GOLD_LIGHT = paint('#5430A4', 'Plates'), paint('#C82848'), glowing('#FFC850')
JOINERY = Joinery(floor=paint('#2C1860'), wall=paint('#4A2898'), cap=BRASS, seat=VELVET)
HANDLE = ((0.48, 1.8), (0.66, 1.94), (0.85, 1.9), (0.92, 1.7), (0.8, 1.46), (0.58, 1.36), (0.38, 1.25))
GILT, VIOLET = rgb('#FFD870'), rgb('#2C1464')
DAYLIGHT = Daylight(above=rgb('#C4B4E8'), below=rgb('#B090C0'), suns=[Sun(180, 62, rgb('#FFF0D8'), 0.7, 12)])


def tiers(site):
    model = site.model
    for section, (left, right) in enumerate(pairs(RING)):
        for level, tier in enumerate((LOWER, UPPER)):
            terrace(site, tier, left, right, 100 + section // 2 * 2 + level)
    back, floor, _ = LOWER.row(LOWER.rows)
    last, top, _ = UPPER.row(UPPER.rows)
    suites(model, RING, back, floor)
    sweep(model['Walls', 'Walls'], RING, [(0.4, LOWER.floor, 0.5), (0.2, 2.7, 1), (0.1, 0, 0.5)])
    sweep(model['Walls', 'Walls'], RING, [(last, RIM_HEIGHT, 0.9), (last, top, 0.4)])
    sweep(model['Walls', 'Walls'], RING, [(UPPER.offset, UPPER.floor, 0.4), (back - 0.1, floor + 3.75, 0.4)])
    sweep(model['Neon', 'Neon'], RING, [(0.1, 2.75, 1), (0.1, 2.55, 1)])
    ribbon(model['Ribbon', 'Ribbon'], RING, last - 0.1, RIM_HEIGHT - 1.5, RIM_HEIGHT)
    site.layout.perimeter = [station.at(last - 0.6, RIM_HEIGHT + 0.5) for station in RING[:-1:2]]


def on_dome(heading, share):
    """From the rim (0) to the apex (1)."""
    angle, turn = share * np.pi / 2, np.radians(heading)
    radius = RIM * np.cos(angle)
    return radius * np.sin(turn), RIM_HEIGHT + (APEX - RIM_HEIGHT) * np.sin(angle), radius * np.cos(turn)


def lattice(site):
    """Golden ribs that cross in diamonds, with a light at each crossing."""
    shares, spacing = (0, 0.17, 0.35, 0.53, 0.7, 0.86), 22.5
    for level, (lower, upper) in enumerate(pairs(shares)):
        for heading in np.arange(0, 360, spacing) + level * spacing / 2:
            for way in (-1, 1):
                site.tube([on_dome(heading, lower), on_dome(heading + way * spacing / 2, upper)], 0.42 - level * 0.04,
                          glowing('#C89030'), 3)
            site.bulb(on_dome(heading, lower), GILT, 1.8)
    for share in (shares[0], shares[-1]):
        site.tube([on_dome(heading, share) for heading in np.linspace(0, 360, 33)], 0.45, GOLD_LIGHT, 3)


def crown(site):
    """The lights hang from a crown above the score cube."""
    ring = circle(15, 24)
    for left, right in pairs(ring):
        middle = (left.ground(1.2) + right.ground(1.2)) / 2
        tip = (middle[0], 25.4, middle[1])
        site.sheet([[tip, np.add(tip, 0.001)], [left.at(0, 22), right.at(0, 22)]], glowing('#E8A830'))
        site.bulb(tip, GILT, 1.3)
    for way, offset in ((ring[::-1], 0), (ring, -0.15)):
        ribbon(site.model['Ribbon', 'Ribbon'], way, offset, 20.4, 22)
    site.layout.floodlights = [station.at(0, 20) for station in ring[:-1]]
    site.layout.beams = [station.at(0, 19.6) for station in ring[:-1:2]]
    site.layout.crowd_beams = [station.at(0.5, 20) for station in ring[:-1:4]]


def cup(site):
    """Two metres high with its plinth."""
    bright, deep = paint('#FFE890'), paint('#C88418')
    site.turned((0, 0, 0), [(0, 0.45), (0.42, 0.45), (0.5, 0)], JOINERY.wall, 10)
    site.turned((0, 0.45, 0), [(0, 1.35, deep), (0.55, 1.55, bright), (0.5, 1.45, deep), (0.53, 1.3, bright), (0.5, 1),
                               (0.34, 0.72, deep), (0.09, 0.55, deep),
                               (0.15, 0.4, bright), (0.08, 0.22), (0.34, 0, bright)], paint('#FFC838', glow=0.25), 14)
    for side in (-1, 1):
        site.tube([(side * x, y, 0) for x, y in HANDLE], 0.06, paint('#FFD050', glow=0.25), 5)
    site.lamp((0.6, 1.4, -1.6), rgb('#FFFFFF'), 4 * np.linalg.norm(site.axes[0]), 2.2)


def podium(site, radius, steps):
    for number in range(steps):
        reach = radius * (1 - number * 0.17)
        site.turned((0, number * 0.3, 0), [(0, 0.3), (reach, 0.3)], VELVET, 14)
        site.turned((0, number * 0.3, 0), [(reach, 0.3), (reach, 0)], GOLD_LIGHT.shade(0.85), 14)


def star_post(site):
    site.box((0, 0, 0), (0.6, 1.3, 0.6), JOINERY.wall, BRASS, taper=(0.6, 0.6))
    outline = [((0.26, 0.62)[number % 2 == 0] * np.sin(a), 1.9 + (0.26, 0.62)[number % 2 == 0] * np.cos(a), 0)
               for number, a in enumerate(np.linspace(0, 2 * np.pi, 11))]
    for bulge in (-0.2, 0.2):
        site.patch([outline[::1 if bulge < 0 else -1], [(0, 1.9, bulge)] * 11], GOLD_LIGHT,
                   np.zeros((2, 11, 2)), [GOLD_LIGHT.shade(0.8).colour, CHALK.colour])
    site.lamp((0, 1.9, -0.4), GILT, 5, 1.3, halo=1.2)


def stage(site):
    """A dark floor with rays of light between the rink and the tiers."""
    site.ground((0.15, 4, 12, 30), STAGE)
    way = stations(2, 40, (15, 8, 0, -8, -15))
    for offset, width, light in ((0.9, 0.14, GOLD_LIGHT), (2.9, 0.3, glowing('#B060FF'))):
        for left, right in pairs(way):
            if abs(left.point[1] + right.point[1]) > 20:
                site.patch([[station.at(out, 0.02) for station in (left, right)] for out in (offset + width, offset)],
                           light)
    for station in stations(2, 4, (15, 8, 0, -8, -15))[:-1]:
        if abs(station.point[1]) > 10:
            site.lamp(station.at(2.9, 0.8), rgb('#B060FF'), 5, 1.2)
    for heading in np.arange(5.625, 360, 11.25):
        with site.at(heading=heading):
            start = min(20 / abs(np.sin(np.radians(heading))), 36)
            site.floor((0, 0.02, (start + FLOOR_RADIUS) / 2), 0.3, FLOOR_RADIUS - start, GOLD_LIGHT.shade(0.8))


def ringside(site):
    """Short stands for the guests of honour, with stars and cups between them."""
    for x in (-1, 1):
        with site.at(x * 6.6, 0, 33.8, x * 13):
            fittings.stand(site, 7.4, 4, JOINERY, 0.92)
            fittings.ribbon(site, (0, 0.42, -0.17), 7.2, 0.55)
        with site.at(x * 14.8, 0, 28.6, x * 55):
            fittings.stand(site, 6.6, 4, JOINERY, 0.92)
            fittings.ribbon(site, (0, 0.42, -0.17), 6.4, 0.55)
        for across, along in ((3, 32.4), (10.7, 30.4), (14.7, 23.4), (14.7, 10.6)):
            with site.at(x * across, 0, along, heading_of((x * across, max(along - 20, 0) * 2))):
                star_post(site)
        with site.at(x * 16.4, 0, 16.4, x * 90):
            fittings.stand(site, 11, 5, JOINERY, 0.92)
            fittings.ribbon(site, (0, 0.42, -0.17), 10.8, 0.55)
        with site.at(x * 17, 0, 5.8, x * 90):
            fittings.stand(site, 6.6, 3, JOINERY, 0.9, 0.9, near=False)
    with site.at(0, 0, 34.6):
        podium(site, 2.2, 2)
        with site.at(0, 0.6, 0, scale=1.35):
            cup(site)


def screens(site):
    for heading, material, width in ((0, 'BigScreen', 15), (180, 'BigScreen', 15), (90, 'AdvertScreen', 11),
                                     (235, 'AdvertScreen', 9), (305, 'AdvertScreen', 9)):
        with site.at(heading=heading):
            fittings.screen(site, material, (0, 11.6 + width / fittings.WIDE / 2, 51), width, BRASS)
    for number, heading in enumerate(np.arange(11.25, 360, 22.5)):
        if number % 4 in (1, 2):
            with site.at(heading=heading):
                fittings.banner(site, (0, 23, 52), 3.6, number // 2)


def sky(site):
    picture = Sky(3, (0, '#3C2088'), (25, '#20185C'), (90, '#0A0A30'))
    picture.stars(0.003)
    picture.aurora(12, '#30F0A0', '#8040F0')
    picture.aurora(28, '#20B8C8', '#E040C0')
    picture.save(site)


def grade_ice(light, x, z):
    """Violet, under white spotlights and a scatter of projected stars."""
    picture = blend(np.array(rgb('#B8AAF0')), rgb('#F8F6FF'), np.exp(-(x / 12) ** 4 - (z / 30.5) ** 8) * 0.72)
    for pz, radius in ((0, 8.6), (21.5, 8), (-21.5, 8)):
        picture = blend(picture, (1, 1, 1), (1 - step(radius - 0.5, radius + 0.3, np.hypot(x, z - pz))) * 0.6)
    for px, pz, radius in ((10, 11.5, 2.4), (0, 11, 1.7), (10.8, 4, 1.3), (10.6, 17.5, 1.2), (7.8, 27.4, 1.4)):
        across, along = np.abs(x) - px, np.abs(z) - pz
        angle = np.abs((np.arctan2(across, along) + np.pi / 5) % (2 * np.pi / 5) - np.pi / 5)
        beyond = np.hypot(across, along) * np.sin(angle + np.pi / 10) - radius * 0.309
        picture = blend(picture, rgb('#FFF4D0'), step(0.06, -0.06, beyond) * 0.7)
    return picture


def build():
    site = Site('dome', 3)
    stage(site)
    tiers(site)
    lattice(site)
    crown(site)
    score_cube(site, APEX)
    screens(site)
    for heading in (0, 180):
        with site.at(heading=heading):
            ringside(site)
    with site.at(-30, 0, 0, -90):
        podium(site, 8, 4)
        with site.at(0, 1.2, 0, scale=6.5):
            cup(site)
    with site.at(24, 0, 0, 90):
        site.box((0, 0, 3), (7, 5.2, 6), JOINERY.wall, BRASS)
        fittings.doorway(site, BRASS, site.picture(lettering('THE FINAL', GILT, VIOLET)), '#FFF0C8')
    fittings.runner(site, 24, VELVET, GOLD_LIGHT)
    fittings.benches(site, JOINERY, GILT, VIOLET)
    sky(site)
    site.save(DAYLIGHT, grade_ice, finer=2)
