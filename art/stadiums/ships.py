"""The ships of the harbour. Each lies along z with its bow towards +z, frozen in up to the waterline."""
import numpy as np

import fittings
import props
from paints import BRASS, CHALK, IRON, LAMPLIGHT, PINE_WOOD, ROPE, SCARLET, SNOW, TIMBER, paint
from plan import HALF_LENGTH, HALF_WIDTH

CANVAS = paint('#FFF2D8', glow=0.4)
SMOKE = paint('#F4F6FF', glow=0.45)

# The corners of where cameras fly.
CAMERAS = np.array([(x * (HALF_WIDTH + 3), 0, z * (HALF_LENGTH + 3)) for x in (-1, 1) for z in (-1, 1)])
BULWARK = 0.12      # the share of the hull's height that rises above the deck


def hull(site, length, beam, height, body, stripe, deck=PINE_WOOD):
    """Gives a function that tells its half width at a place along it and a height."""
    along = np.array((-0.5, -0.4, -0.2, 0, 0.2, 0.34, 0.44, 0.5))
    half = np.array((0.62, 0.86, 1, 1, 0.95, 0.72, 0.36, 0.01)) * beam / 2
    sheer = height * (1 + 1.3 * along ** 2 + 0.12 * along)

    def line(side, width, up):
        return np.column_stack((side * half * width, sheer * up, along * length * (0.88 + 0.12 * up)))[::side]

    for side in (-1, 1):
        site.patch([line(side, 1, 1), line(side, 1.02, 0.78)], stripe)
        site.patch([line(side, 1.02, 0.78), line(side, 0.97, 0.35), line(side, 0.8, -0.02)], body)
        site.patch([line(side, 0.92, 1), line(side, 1, 1)], SNOW)
        site.patch([line(side, 0.92, 1 - BULWARK), line(side, 0.92, 1)], stripe)
    site.patch([line(-1, 0.93, 1 - BULWARK)[::-1], line(1, 0.93, 1 - BULWARK)], deck)
    site.patch([[line(-1, width, up)[-1], line(1, width, up)[0]]
                for width, up in ((1, 1), (1.02, 0.78), (0.8, -0.02))], body)

    def half_width(z, level):
        up = level / np.interp(z / length, along, sheer)
        return np.interp(z / length, along, half) * np.interp(up, (-0.02, 0.35, 0.78, 1), (0.8, 0.97, 1.02, 1))

    return half_width


def portholes(site, half_widths, height, places, size, glass=LAMPLIGHT):
    """Only on the side that can be seen from the rink. Their rims rise out of the hull however that bends."""
    for heading in (90, -90):
        with site.at(heading=heading):
            for z, half_beam in zip(places, np.broadcast_to(half_widths, len(places))):
                middle = np.array((-z * np.sign(heading), height, -half_beam))
                if np.max((CAMERAS - site.world(middle)) @ -site.axes[2]) > 0:
                    site.tube([middle + (0, 0, 0.1), middle - (0, 0, 0.14)], (size * 0.8, size * 0.56), BRASS, 10)
                    site.tube([middle - (0, 0, 0.14), middle - (0, 0, 0.15)], (size * 0.56, 0), glass, 10)


def square_sail(site, top, z, width, height, cloth):
    site.tube([(-width * 0.56, top, z), (width * 0.56, top, z)], 0.16, TIMBER)
    site.sheet([[(across * width * (0.5 + 0.07 * down), top - height * down * (0.88 + 0.12 * across ** 2),
                  z + 0.2 + height * 0.24 * np.sin(down * 2.5) * (1 - 0.6 * across ** 2))
                 for across in np.linspace(-1, 1, 5)]
                for down in np.linspace(0, 1, 4)], cloth)


def mast(site, z, height, deck, half_beam, stripe):
    with site.at(0, 0, z):
        site.tube([(0, height, 0), (0, deck - 1, 0)], (0.16, 0.42), TIMBER, 5)
        site.turned((0, height * 0.62, 0), [(0, 0.7), (1, 0.8), (0.8, 0), (0, -0.2)], TIMBER, 6)
        with site.at(heading=38):
            for top, width, drop, cloth in ((0.59, 0.46, 0.24, CANVAS), (0.83, 0.34, 0.18, stripe),
                                            (0.96, 0.22, 0.11, CANVAS)):
                square_sail(site, height * top, 0.4, height * width, height * drop, cloth)
        for side in (-1, 1):
            for foot in (-2.6, -1.6, -0.6):
                site.tube([(0, height * 0.62, 0), (side * half_beam, deck, foot)], 0.05, ROPE.shade(0.5), 3)
        props.flag(site, (0, height, 0), 1.6, SCARLET, 3.4)


def tall_ship(site, body=paint('#B07444', 'Planks'), stripe=paint('#2A78C8', 'Planks'), sail=paint('#E8503C', glow=0.4)):
    half_width, places = hull(site, 44, 9.5, 4.4, body, stripe), np.linspace(-9, 8, 6)
    portholes(site, half_width(places, 2.7), 2.7, places, 0.6)
    site.box((0, 4, -16.6), (7, 4, 7.6), stripe, SNOW)
    site.box((0, 7.3, -16.6), (7.3, 0.3, 7.9), BRASS)
    portholes(site, 3.5, 6.4, (-18.8, -16.6, -14.4), 0.8)
    heights = {-9: 23, 2: 29, 12.5: 24}
    for z, height in heights.items():
        mast(site, z, height, 4.4, 4.5, sail)
    site.tube([(0, 5.4, 19), (0, 9, 30)], (0.35, 0.12), TIMBER)
    site.sheet([[(0, 21, 13.2), (0, 21, 13.21)], [(1.4, 8.6, 18), (0, 9.2, 29)]], CANVAS)
    for start, end in (((0, 28, 2), (0, 23, 12.5)), ((0, 22, -9), (0, 28, 2)), ((0, 8, -20), (0, 22, -9))):
        fittings.bunting(site, start, end, 0.6, 1.1)


def steamer(site, body=paint('#D8382E', 'Plates'), funnel=paint('#FFC030', 'Plates')):
    white = paint('#F8F8F4', 'Plates')
    half_width, places = hull(site, 36, 9, 4.2, body, paint('#23304C', 'Plates')), np.linspace(-7, 6, 6)
    portholes(site, half_width(places, 2.4), 2.4, places, 0.5)
    site.box((0, 3.6, -3), (5.2, 3.4, 16), white, SNOW)
    site.box((0, 7, 1.5), (5.8, 2.6, 6), white)
    site.box((0, 8.1, 1.5), (5.86, 0.95, 6.06), paint('#3A78B0'))
    site.box((0, 9.6, 1.5), (6.6, 0.3, 6.8), body, SNOW, under=True)
    portholes(site, 2.6, 5.9, np.linspace(-9, 3, 6), 0.6)
    site.turned((0, 7, -6), [(0, 7.4, IRON), (1.5, 7.5, IRON), (1.55, 6.2, IRON), (1.55, 6.1), (1.75, 0)], funnel, 9)
    for y, z, size in ((15.6, -6.4, 1.2), (17.4, -8, 1.7), (18.8, -11, 2.2)):
        site.ball((0, y, z), size, SMOKE, 8, 0.8)
    site.tube([(0, 17, 9), (0, 4, 9)], (0.12, 0.3), funnel)
    site.tube([(0, 6, 9), (0, 11, 15)], 0.16, funnel)
    fittings.bunting(site, (0, 16.6, 9), (0, 6.2, 17.5), 0.4, 1.1)
    fittings.bunting(site, (0, 14, -4.6), (0, 16.6, 9), 0.9, 1.1)


def cutter(site, body):
    hull(site, 8, 2.9, 1.15, body, CHALK)
    site.box((0, 1, -1.5), (1.6, 1.5, 1.8), CHALK)
    site.box((0, 1.8, -1.5), (1.64, 0.45, 1.84), paint('#3A78B0'))
    site.box((0, 2.5, -1.5), (1.95, 0.16, 2.2), body, SNOW)
    site.tube([(0, 5.6, 1), (0, 1, 1)], 0.08, TIMBER)
    site.tube([(0, 2.7, -1.5), (0, 5.4, 1), (0, 1.6, 3.9)], 0.03, ROPE, 3)
    with site.at(0, 1, 2, 20, 0.7):
        props.crate(site, lid=SNOW)


def dinghy(site, body):
    hull(site, 3.8, 1.5, 0.55, body, CHALK, TIMBER)
    for z in (-0.8, 0.5):
        site.box((0, 0.5, z), (1.35, 0.07, 0.3), PINE_WOOD)
    site.tube([(-1.3, 0.1, -1), (0.4, 0.75, 0.9)], (0.1, 0.04), PINE_WOOD, 3)
