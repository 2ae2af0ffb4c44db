"""What stands on a ladder's map and on a mode's button. What is white here is tinted there."""
import numpy as np

from badges import eye
from drawing import grey, mix, polar, sprite
from palette import GOLD, GREEN, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, WHITE

BRIGHT_GOLD = mix(GOLD, WHITE, 0.45)


def piece(width, height=None, across=100, finer=False):
    return lambda draw: sprite(width, height, across, f'Sprites/Ladders/{draw.__name__}', samples=3, finer=finer)(draw)


def cup(s):
    bowl = s.area('50 10, 26 10, 24 54 45 60, 45 70, 33 77, 33 80, 50 80').doubled()
    return bowl | s.line('27 20, 8 16 13 34, 18 47 34 48', 6).doubled(), s.box(27, 79, 73, 92, 3)


@piece(256, finer=True)
def trophy(s):
    gold, foot = cup(s)
    s.fill((gold | foot).grown(3.5), NIGHT)
    s.fill(gold, BRIGHT_GOLD, ORANGE)
    s.fill(gold & s.box(56, 0, 100, 100), ORANGE, alpha=0.35)
    s.fill(s.star(50, 32, 13, 6) | s.line('32 16, 32 32 36 43', 2.5), WHITE)
    s.fill(foot, mix(RED, NIGHT, 0.2), mix(RED, NIGHT, 0.5))


@piece(128)
def trophy_place(s):
    gold, foot = cup(s)
    s.fill((gold | foot).grown(3.5), NIGHT, alpha=0.75)
    s.fill(gold | foot, STEEL, alpha=0.45)


@piece(224)
def socket(s):
    """An opponent stands in it: a puck seen from above, with a shadow on the ice."""
    s.fill(s.oval(50, 54, 44), NIGHT, alpha=0.5, blur=1.5)
    s.inked(s.oval(50, 51, 44) | s.oval(50, 48, 44), grey(0.55), outline=2.4)
    s.fill(s.oval(50, 48, 44), WHITE, grey(0.82))
    s.fill(s.oval(50, 48, 38), NIGHT)


@piece(192, finer=True)
def halo(s):
    s.fill(s.ring(50, 50, 49, 42), NIGHT)
    s.fill(s.ring(50, 50, 47.5, 43.5), WHITE)


@piece(512, finer=True)
def rays(s):
    fade = np.clip(1 - np.hypot(s.x - 50, s.y - 50) / 50, 0, 1) ** 0.7
    for degrees in range(0, 360, 30):
        s.fill(s.area([(50, 50), polar(50, 50, 60, degrees), polar(50, 50, 60, degrees + 16)]), WHITE, alpha=fade)


@piece(288, finer=True)
def boss(s):
    """A goalie's mask with horns, in flames."""
    s.inked(s.star(50, 54, 44, 33, 12), GOLD, RED, outline=2)
    s.fill(s.oval(50, 54, 31), mix(RED, NIGHT, 0.55))
    s.inked(s.area('32 40, 12 32 17 5, 24 22 42 27').doubled(), WHITE, GOLD, outline=2)
    mask = s.area('50 22, 26 22 26 50, 27 72 40 83, 50 86').doubled()
    s.inked(mask, WHITE, mix(ICE, STEEL, 0.6), outline=2)
    s.fill(mask & (s.area('50 42, 41 20, 50 20') | s.area('25 58, 38 63, 28 69')).doubled(), RED)
    s.fill(s.area('30 42, 47 50, 45 58 37 56, 30 53 30 42').doubled(), NIGHT)
    eye(s, 39, 51.5, 3)
    eye(s, 61, 51.5, 3, -0.25)
    s.fill((s.line('50 67, 50 79', 2.6) | s.line('43.5 67, 44.5 77', 2.6)).doubled(), NIGHT)


@piece(128, finer=True)
def lock(s):
    s.inked(s.line('33 48, 33 32, 33 13 50 13', 10).doubled(), ICE, STEEL, outline=3.5)
    s.inked(s.box(19, 43, 81, 90, 10), BRIGHT_GOLD, ORANGE, outline=3.5, drop=2)
    s.fill(s.oval(50, 61, 7) | s.area('50 60, 44 79, 56 79'), NIGHT)


@piece(96)
def beaten(s):
    s.inked(s.oval(50, 49, 42), mix(GREEN, WHITE, 0.25), mix(GREEN, NIGHT, 0.2), outline=5, drop=2)
    s.inked(s.line('29 51, 44 66, 72 33', 13), WHITE, outline=3)


@piece(128)
def arrow(s):
    s.inked(s.area('36 10, 64 10, 64 46, 84 46, 50 86, 16 46, 36 46').grown(2), BRIGHT_GOLD, ORANGE, outline=4, drop=3)


@piece(96, finer=True)
def rules(s):
    """A stopwatch with a bolt, since the modes' rules are about how soon powers come back."""
    s.inked(s.oval(50, 56, 36) | s.box(39, 7, 61, 17, 3) | s.box(46, 10, 54, 30), WHITE, ICE, outline=4)
    s.fill(s.oval(50, 56, 28), NAVY)
    s.fill(s.area('56 31, 36 60, 48 60, 44 81, 65 51, 52 51'), BRIGHT_GOLD, GOLD)


def leaf(s, root, degrees, length):
    pulls = [polar(*polar(*root, length / 2, degrees), 0.42 * length, degrees + side) for side in (-90, 90)]
    return s.area('{} {}, {} {} {} {}, {} {} {} {}'.format(*root, *pulls[0], *polar(*root, length, degrees), *pulls[1], *root))


@piece(480, 240, finer=True)
def laurels(s):
    s.inked(s.line([polar(33, 24, 21, degrees) for degrees in range(185, 310, 5)], 0.9).doubled(), ORANGE, outline=0.7)
    s.inked(leaf(s, polar(33, 24, 21, 303), 35, 10).doubled(), BRIGHT_GOLD, GOLD, outline=0.7)
    for degrees in range(290, 190, -22):
        root = polar(33, 24, 21, degrees)
        s.inked((leaf(s, root, degrees + 58, 10) | leaf(s, root, degrees + 135, 9)).doubled(), BRIGHT_GOLD, ORANGE, outline=0.7)


def track(s, colour, lower):
    s.fill(s.box(0, 1, 100, 15), NIGHT)
    s.fill(s.box(0, 3.5, 100, 12.5), colour, lower)


@piece(200, 32, finer=True)
def line_complete(s):
    track(s, BRIGHT_GOLD, ORANGE)


@piece(200, 32, finer=True)
def line_unlocked(s):
    track(s, WHITE, SKY)
    for x in range(10, 100, 10):
        s.fill(s.line(f'{x - 2} 4.5, {x + 1} 8, {x - 2} 11.5', 2), NAVY)


@piece(200, 32, finer=True)
def line_locked(s):
    for x in range(5, 100, 10):
        s.fill(s.oval(x, 8, 3.8, 5), NIGHT, alpha=0.75)
        s.fill(s.oval(x, 8, 2.4, 3.2), ICE)
