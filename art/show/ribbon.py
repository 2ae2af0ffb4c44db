"""The ribbon boards' sheet and the banners.

A board shows half of one row at a time, over and over: the halves of a scrolling row are the same, those of a flashing row
are its two states, and the last two rows are two flags side by side. Pure green becomes the hosts' colour.
"""
import numpy as np

from drawing import Sheet, mix
from palette import GOLD, NAVY, NIGHT, RED, WHITE
from sheets import everything, pixels, save, save_grid

TEAM, TEAM_DARK = (0, 1, 0), (0, 0.2, 0)
FLAG_RED, FLAG_BLUE = mix(RED, NIGHT, 0.1), mix(NAVY, (0, 0, 1), 0.15)
WIDTH = 1600


def half(ground):
    s = Sheet(1536, 96, across=WIDTH, samples=2)
    s.fill(everything(s), ground)
    return s


def chevron(s, x):
    return s.area([(x, 10), (x + 30, 10), (x + 62, 50), (x + 30, 90), (x, 90), (x + 32, 50)])


def scrolling(first, second):
    s = half(TEAM_DARK)
    s.fill(s.box(0, 0, 800, 100), TEAM, (0, 0.7, 0))
    for left, words, ink, arrows in ((0, first, WHITE, WHITE), (800, second, GOLD, TEAM)):
        s.fill(s.text(words, left + 300, 82, 92).leaning(0.18), ink)
        for x in range(left + 590, left + 770, 62):
            s.fill(chevron(s, x), arrows)
    return [s, s]


def flashing(words):
    def state(lit):
        s = half(TEAM if lit else TEAM_DARK)
        for left in (0, 800):
            s.fill(s.text(words, left + 400, 84, 98).leaning(0.18), WHITE if lit else TEAM)
            for x in (left + 45, left + 755):
                s.fill(s.star(x, 53, 40 if lit else 26, 17 if lit else 11), GOLD if lit else WHITE)
        return s
    return [state(True), state(False)]


def stars_and_stripes():
    s = half(WHITE)
    for stripe in (0, 50):
        s.fill(s.box(0, stripe, WIDTH, stripe + 25), FLAG_RED)
    for left in (0, 800):
        s.fill(s.box(left, 0, left + 330, 100), FLAG_BLUE)
        for column in range(6):
            for y in (0, 50, 100):
                s.fill(s.star(left + 40 + column * 50, y + column % 2 * 25, 17, 7), WHITE)
    return s


def maple_leaves():
    outline = [(0, -44), (9, -26), (19, -31), (14, -3), (27, -16), (30, -8), (43, -11), (38, 6), (44, 10), (22, 27), (24, 35),
               (3, 32), (3, 46)]
    s = half(FLAG_RED)
    for middle in range(200, WIDTH, 400):
        s.fill(s.box(middle - 100, 0, middle + 100, 100), WHITE)
        s.fill(s.area([(middle + x, 49 + y) for x, y in outline + [(-x, y) for x, y in outline[::-1]]]), FLAG_RED)
    return s


def ribbon():
    flags = [stars_and_stripes(), maple_leaves()]
    rows = [scrolling("LET'S GO!", 'BLUELINE'), flashing('GET LOUD!'), scrolling('HOME ICE', 'DEFENCE!'), flashing('MAKE NOISE'),
            scrolling('LIGHT IT UP', 'HIT HARD'), flashing('GO! GO! GO!'), flags, flags]
    save('ribbon', np.vstack([np.hstack([pixels(s)[..., :3] for s in row]) for row in rows]))


# On banners green is the hosts' colour, red is gold, the rest is white, and blue is the shading.
FIRST, SECOND, PLAIN, DARK = (0, 1, 1), (1, 0, 1), (0, 0, 1), (0, 1, 0.16)
COLOURS = (FIRST, SECOND), (DARK, FIRST), (FIRST, PLAIN), (DARK, SECOND)
EMBLEMS = {
    'cup': lambda s: (s.area('30 58, 70 58, 70 92 54 96, 54 106, 66 114, 34 114, 46 106, 46 96, 30 92 30 58')
                      | s.ring(29, 72, 10, 6).doubled()),
    'star': lambda s: s.star(50, 88, 30, 13),
    'sticks': lambda s: s.line('26 58, 62 110, 78 110', 8).doubled(),
    'bolt': lambda s: s.area('58 54, 28 92, 47 92, 40 120, 74 80, 54 80'),
}


def banners(name, *designs):
    def banner(above, emblem, below, ground, ink):
        s = Sheet(192, 384, across=100, samples=3)
        cloth = s.area('2 0, 98 0, 98 166, 50 198, 2 166')
        s.fill(cloth, PLAIN)
        s.fill(cloth.grown(-4), ground)
        s.fill(s.box(6, 12, 94, 20) | s.line('10 156, 50 182, 90 156', 6) | EMBLEMS[emblem](s), ink)
        s.fill(s.text(above, 50, 46, 22) | s.text(below, 50, 152, 38 if len(below) < 4 else 26), PLAIN)
        return s

    save_grid(name, [banner(*design, *colours) for design, colours in zip(designs, COLOURS)], 4)


ribbon()
banners('banners', ('CHAMPS', 'cup', "'87"), ('LEGEND', 'star', '41'), ('CUP', 'cup', "'04"), ('CHAMPS', 'cup', "'19"))
banners('banners_hostile', ('OUR', 'sticks', 'HOUSE'), ('NO', 'bolt', 'MERCY'), ('FEAR', 'star', 'US'), ('GO', 'sticks', 'HOME'))
