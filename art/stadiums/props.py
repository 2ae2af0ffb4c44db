"""Things that stand about in more than one stadium. Each is built at the origin of the site's present frame."""
import numpy as np

from building import POINT
from paints import BRASS, CHALK, IRON, LAMPLIGHT, PINE_WOOD, SNOW, glowing, paint
from palette import rgb

NEEDLES, FROST = paint('#1C7A50'), paint('#E4F2F4')
FIRE = rgb('#FF9A3C')
BARREL_SIDES = 10


def scatter(site, prop, places, scales=(1, 1), **options):
    """One at each (x, z) or (x, y, z), turned and sized at random."""
    for x, *y, z in places:
        with site.at(x, sum(y), z, site.dice.uniform(0, 360), site.dice.uniform(*scales)):
            prop(site, **options)


def around(site, count, inner, outer, keep=lambda x, z: True):
    """Random places between two circles."""
    angles, radii = site.dice.uniform(0, 2 * np.pi, count), site.dice.uniform(inner, outer, count)
    return [(x, z) for x, z in zip(np.sin(angles) * radii, np.cos(angles) * radii) if keep(x, z)]


def pine(site, tips=FROST, sides=5):
    skirts = [(0, 5, tips), (0.95, 3.2), (0.4, 3.45, tips), (1.45, 1.7), (0.7, 2, tips), (1.9, 0.1)]
    site.turned((0, 0, 0), skirts, NEEDLES, sides)


def drift(site):
    angles = np.linspace(2 * np.pi, 0, 11)
    outline = 1 + 0.2 * np.sin(2 * angles) + 0.14 * np.sin(3 * angles + site.dice.uniform(0, 6))
    site.patch([np.column_stack((radius * outline * np.sin(angles), height * outline ** radius,
                                 0.7 * radius * outline * np.cos(angles)))
                for radius, height in ((POINT, 0.55), (0.75, 0.42), (1.3, 0))], SNOW)


def barrel(site, staves=PINE_WOOD):
    site.turned((0, 0, 0), [(0.37, 1.05), (0.47, 0.7), (0.47, 0.35), (0.37, 0)], staves, BARREL_SIDES)
    site.turned((0, 0, 0), [(0, 1.03), (0.37, 1.03)], staves.shade(0.8), BARREL_SIDES)
    for height in (0.3, 0.75):
        site.turned((0, 0, 0), [(0.48, height + 0.05), (0.48, height - 0.05)], IRON, BARREL_SIDES)


def crate(site, wood=PINE_WOOD, lid=None):
    site.box((0, 0, 0), (0.95, 0.8, 0.95), wood)
    site.box((0, 0.8, 0), (1.04, 0.13, 1.04), wood.shade(0.7), lid or wood)


def flame(site, foot, size=1):
    hot, red = glowing('#FFE98A'), glowing('#FF6A1E')
    for x, z, height in ((0, 0, 1), (0.2, 0.1, 0.65), (-0.17, -0.12, 0.72)):
        profile = [(0, height * size, red), (0.2 * size, 0.35 * height * size, glowing('#FFB030')), (0.14 * size, 0)]
        site.turned(np.add(foot, (x * size, 0, z * size)), profile, hot, 7)
    site.lamp(np.add(foot, (0, 0.5 * size, 0)), FIRE, 6.5 * size, 1.7, halo=1.5 * size)


def lantern(site, height=2.5, post=IRON):
    site.tube([(0, height - 0.4, 0), (0, 0, 0)], 0.07, post)
    site.turned((0, height - 0.45, 0), [(0.22, 0.42), (0.13, 0)], LAMPLIGHT, 4)
    site.turned((0, height - 0.03, 0), [(0, 0.22), (0.32, 0)], post, 4)
    site.lamp((0, height - 0.25, 0), LAMPLIGHT.colour, 6, 0.9, halo=1)


def wheel(site, middle, radius, width=0.3, tyre=IRON, hub=CHALK, sides=12):
    """Its axle runs along x."""
    with site.at(*middle, roll=90):
        half = width / 2
        site.turned((0, 0, 0), [(0, half, hub), (radius * 0.55, half, hub), (radius * 0.6, half), (radius, half),
                                (radius, -half),
                                (radius * 0.6, -half), (0, -half, hub)], tyre, sides)


def awning(site, width, front, back, colours, stripe=0.8):
    """Striped cloth between two (height, z), with a hem that hangs down in front."""
    edges = np.linspace(-width / 2, width / 2, round(width / stripe) + 1)
    for number, sides in enumerate(zip(edges, edges[1:])):
        site.sheet([[(x, y, z) for x in sides] for y, z in (back, front, (front[0] - 0.4, front[1] - 0.03))],
                   colours[number % 2]._replace(glow=0.25))


def house(site, walls, roof=SNOW, size=(7, 6, 8), window=LAMPLIGHT):
    """With its gable to the front."""
    width, height, depth = size
    site.box((0, 0, 0), size, walls)
    site.roof((0, height, 0), (width, width * 0.55, depth), roof, walls, 0.5)
    site.box((width * 0.25, height + 1, 1), (0.8, width * 0.45, 0.8), paint('#8C4A3C', 'Brick'), SNOW)
    storeys = np.arange(1.9, height, 2.7)
    for x, y in [(0, height + 1.2), *((x * width, y) for x in (-0.27, 0.27) for y in storeys)]:
        site.panel((x, y, -depth / 2 - 0.06), 1.4, 1.7, CHALK)
        site.panel((x, y, -depth / 2 - 0.12), 1.05, 1.35, window)


def flag(site, foot, height, cloth, length=3):
    """A pole with a long pennant in the wind."""
    x, y, z = foot
    site.tube([(x, y + height, z), foot], 0.07, BRASS, 3)
    shares = np.linspace(0, 1, 5)
    site.sheet([[(x + share * length, y + height - length * 0.2 + side * (length * 0.19 * (1 - share) + POINT),
                  z + 0.12 * length * np.sin(share * 7)) for share in shares] for side in (1, -1)], cloth)
