"""The things that money buys, each drawn round a point at any size, so that icons and heaps are made of the same."""
import math

from drawing import mix, trace
from palette import BLUE, GOLD, GREEN, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, VIOLET, WHITE

PALE_GOLD = mix(GOLD, WHITE, 0.55)
DARK_GOLD = mix(ORANGE, NIGHT, 0.22)


class Spot:
    """Draws on a sheet in units of its own: 0 0 is the spot, and the thing reaches about 45 to each side."""

    def __init__(self, sheet, x, y, size):
        self.sheet, self.x, self.y, self.size = sheet, x, y, size

    def at(self, x, y):
        return self.x + x * self.size, self.y + y * self.size

    def oval(self, x, y, rx, ry=None):
        return self.sheet.oval(*self.at(x, y), rx * self.size, (ry or rx) * self.size)

    def box(self, left, top, right, bottom, radius=0):
        return self.sheet.box(*self.at(left, top), *self.at(right, bottom), radius * self.size)

    def area(self, *points):
        return self.sheet.area([self.at(*point) for point in points])

    def inked(self, shape, colour, lower=None):
        self.sheet.inked(shape, colour, lower, outline=1 + 2.6 * self.size)

    def fill(self, shape, colour, lower=None, alpha=1.0):
        self.sheet.fill(shape, colour, lower, alpha)


def glint(s, x, y, size):
    s.fill(s.star(x, y, size, size * 0.22, points=4), WHITE)


def puck(s, x, y, size=1.0):
    p = Spot(s, x, y, size)
    top, side = p.oval(0, -11, 43, 23), p.oval(0, 12, 43, 23) | p.box(-43, -11, 43, 12)
    p.inked(top | side, mix(GOLD, ORANGE, 0.5), DARK_GOLD)
    p.fill(side & p.box(-32, -20, -17, 40), PALE_GOLD, alpha=0.55)
    p.fill(side & p.box(26, -20, 44, 40), DARK_GOLD, alpha=0.6)
    p.fill(top, PALE_GOLD, GOLD)
    p.fill(p.oval(0, -11, 31, 15.5) - p.oval(0, -10, 26, 12.5), mix(GOLD, ORANGE, 0.75))
    star = [(0, -20), (5, -13.5), (17, -13), (8, -8.5), (11, -2), (0, -5.5), (-11, -2), (-8, -8.5), (-17, -13), (-5, -13.5)]
    p.fill(p.area(*star), mix(GOLD, ORANGE, 0.75))


def banknotes(s, x, y, size=1.0):
    p = Spot(s, x, y, size)
    corners = (-45, -4), (12, -30), (45, -8), (-12, 20)
    thickness = 15
    top = p.area(*corners)
    side = p.area((-45, -4), (45, -8), (45, thickness - 8), (-12, 20 + thickness), (-45, thickness - 4))
    p.inked(top | side, mix(GREEN, NIGHT, 0.3), mix(GREEN, NIGHT, 0.45))
    for down in (5, 10):
        edge = p.area((-45, down - 4), (-12, 20 + down), (45, down - 8), (45, down - 6.4), (-12, 21.6 + down), (-45, down - 2.4))
        p.fill(edge, mix(GREEN, WHITE, 0.45))
    p.fill(top, mix(GREEN, WHITE, 0.4), GREEN)
    p.fill(p.area((-35, -4), (11, -25), (35, -8.5), (-11, 14)), mix(GREEN, NIGHT, 0.18))
    p.fill(p.area((-25, -13), (-9, -20.5), (24, 2.5), (8, 10.3)), WHITE, ICE)
    p.fill(p.area((8, 10.3), (24, 2.5), (24, 17.5), (8, 25.3)), mix(ICE, NAVY, 0.25))
    p.fill(p.oval(-0.5, -5.2, 7, 4.6), GOLD, ORANGE)


def shard(s, x, y, size=1.0):
    p = Spot(s, x, y, size)
    tip, left, foot, right, ridge = (12, -45), (-24, -8), (-10, 45), (27, 4), (2, 0)
    p.inked(p.area(tip, left, foot, right), VIOLET)
    p.fill(p.area(tip, left, ridge), mix(VIOLET, WHITE, 0.75), mix(VIOLET, WHITE, 0.45))
    p.fill(p.area(tip, right, ridge), mix(VIOLET, WHITE, 0.35), mix(VIOLET, WHITE, 0.1))
    p.fill(p.area(foot, right, ridge), mix(VIOLET, NIGHT, 0.25), mix(VIOLET, NIGHT, 0.5))


def bottle(s, x, y, size=1.0, level=1.0, colour=SKY, lower=BLUE, endless=False):
    p = Spot(s, x, y, size)
    body = p.box(-23, -22, 23, 45, 11)
    p.inked(p.box(-6, -46, 6, -30, 3), WHITE, ICE)
    p.inked(body, mix(NAVY, ICE, 0.25), NAVY)
    p.inked(p.box(-16, -34, 16, -22, 4), mix(ORANGE, WHITE, 0.2), ORANGE)
    if level > 0:
        p.fill(body & p.box(-30, 45 - 64 * level, 30, 46), colour, lower)
    p.fill(p.box(-19, -13, -14, 34, 2.5), WHITE, alpha=0.45)
    if endless:
        turns = [math.radians(degrees) for degrees in range(0, 370, 10)]
        s.fill(s.line([p.at(16 * math.cos(turn), 12 + 7.5 * math.sin(2 * turn)) for turn in turns], 5.5 * size), NIGHT)
    else:
        bolt = p.area((8, -12), (-11, 15), (0, 15), (-5, 37), (15, 7), (4, 7))
        s.inked(bolt, *((PALE_GOLD, GOLD) if level > 0 else (mix(NAVY, ICE, 0.4), None)), outline=2 * size)


def endless_bottle(s, x, y, size=1.0):
    bottle(s, x, y, size, colour=PALE_GOLD, lower=ORANGE, endless=True)


def cone(s, x, y, size=1.0):
    p = Spot(s, x, y, size)
    p.inked(p.box(-38, 26, 38, 40, 5), ORANGE, mix(ORANGE, NIGHT, 0.3))
    body = p.area((-6, -38), (6, -38), (25, 26), (-25, 26)).grown(2 * size)
    p.inked(body, mix(ORANGE, WHITE, 0.25), ORANGE)
    p.fill(body & (p.box(-50, -20, 50, -10) | p.box(-50, 2, 50, 13)), WHITE, ICE)


def contract(s, x, y, size=1.0):
    p = Spot(s, x, y, size)
    p.inked(p.box(-32, -42, 26, 42, 6), WHITE, ICE)
    for down in (-26, -14, -2):
        p.fill(p.box(-23, down - 2.2, 17, down + 2.2, 2.2), STEEL)
    signature = trace('-22 25, -15 8 -12 22, -9 32 -4 20, 0 26 6 22')
    p.fill(s.line([p.at(*point) for point in signature], 3 * size), BLUE)
    p.inked(s.star(*p.at(23, 24), 18 * size, 14.5 * size, points=10), RED, mix(RED, NIGHT, 0.3))
    p.fill(s.star(*p.at(23, 24), 9 * size, 4 * size), GOLD)


def first_aid(s, x, y, size=1.0):
    p = Spot(s, x, y, size)
    p.inked(p.box(-18, -36, 18, -10, 8) - p.box(-10, -28, 10, -10, 2), STEEL)
    p.inked(p.box(-42, -20, 42, 38, 10), WHITE, ICE)
    p.fill(p.box(-8, -12, 8, 30, 3) | p.box(-21, 1, 21, 17, 3), GREEN, mix(GREEN, NIGHT, 0.25))
