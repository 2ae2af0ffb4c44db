"""The logo, the wipe and the little shirt."""
import numpy as np

from drawing import mix, sprite
from palette import BLUE, GOLD, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, WHITE

LEAN = 0.18


@sprite(1024, 352, samples=2, finer=True)
def logo(s):
    blue, line = (s.text('BLUE', 532, 206, 218, 'rs').leaning(LEAN), s.text('LINE', 536, 206, 218, 'ls').leaning(LEAN))
    streak = s.area('46 238, 850 226, 850 300, 110 292').grown(2)
    puck_top = s.oval(884, 244, 84, 34)
    puck = puck_top | s.box(800, 244, 968, 282) | s.oval(884, 282, 84, 34)
    whole = (s.area('104 64, 978 64, 940 282, 110 290, 50 240, 72 228') | puck).grown(22)
    s.fill(whole.grown(6).moved(0, 9), NIGHT)
    s.fill(whole.grown(6), WHITE, SKY)
    s.fill(whole, NAVY, NIGHT)
    s.fill(streak, mix(BLUE, SKY, 0.25), mix(BLUE, NAVY, 0.2))
    s.inked(s.text('3 ON 3  ARCADE  HOCKEY', 480, 282, 50).leaning(LEAN), GOLD, mix(GOLD, ORANGE, 0.4), outline=3, drop=2)
    for word, top, bottom, side in ((blue, mix(SKY, WHITE, 0.35), mix(BLUE, SKY, 0.15), mix(BLUE, NAVY, 0.55)),
                                    (line, WHITE, mix(ICE, SKY, 0.3), mix(STEEL, NAVY, 0.35))):
        s.fill(word.moved(0, 5) | word.moved(0, 10), side)
        s.fill(word, top, bottom)
        s.fill(word & s.area('0 0, 1024 0, 1024 104, 500 150 0 122'), WHITE, alpha=0.22)
        s.fill(word - word.moved(0, 4), WHITE, alpha=0.9)
    s.inked(puck, mix(NAVY, STEEL, 0.25), mix(NAVY, NIGHT, 0.3), outline=5)
    s.fill(puck_top, mix(NAVY, STEEL, 0.75), mix(NAVY, STEEL, 0.45))
    s.fill(s.oval(884, 244, 56, 21) - s.oval(884, 244, 40, 13), GOLD)
    for x, y, size in ((118, 58, 34), (905, 66, 24)):
        s.fill(s.star(x, y, size, size / 5, 4), WHITE)


@sprite(2048, 1024, samples=1)
def wipe(s):
    """A leaning band that crosses the screen; the game sets the logo on it. Its middle 70 % is solid."""
    along = s.x + (s.y - 512) * 0.22
    everything = s.box(0, 0, 2048, 1024)

    def band(left, right, colour, lower=None, alpha=1.0):
        s.fill(everything, colour, lower, alpha * np.clip(np.minimum(along - left, right - along), 0, 1))

    for inset, colour in ((116, WHITE), (136, RED), (176, WHITE), (190, SKY)):
        band(inset, 2048 - inset, colour)
    band(240, 1808, mix(BLUE, NAVY, 0.15), NAVY)
    for left in range(300, 1700, 190):
        band(left, left + 70, SKY, alpha=0.07)
    s.fill(everything, SKY, alpha=0.4 * np.clip(1 - np.hypot((s.x - 1024) / 680, (s.y - 512) / 480), 0, 1) ** 1.5)


# Green takes the kit's first colour, red its second, and blue is the shading.
FIRST, SECOND, PLAIN = (0, 1, 1), (1, 0, 1), (0, 0, 1)


def shirt(s, stripes, shoulders, both_sides=True):
    body = s.area('50 14, 38 11, 22 15 16 22, 8 40 5 66, 21 70, 27 47, 26 86, 38 90 50 90').doubled().grown(1)
    s.fill(body.grown(3), (0, 1, 0.1))
    s.fill(body, FIRST)
    trim = stripes & s.box(25, 0, 75, 100)
    trim = ((trim & s.box(0, 0, 50, 100)).doubled() if both_sides else trim) | shoulders.doubled()
    s.fill(body & trim.grown(1.8), PLAIN)
    s.fill(body & trim, SECOND)
    s.fill(body & s.line('37 10, 50 26, 63 10', 5), PLAIN)
    s.fill(body & s.area('39 8, 50 23, 61 8'), (0, 1, 0.3))
    s.fill(s.star(50, 50, 12, 6).grown(1), PLAIN)
    s.paint[..., 2] *= 1 - s.y * 0.002


@sprite(256, across=100, name='Kits2D/shirt_001')
def yoked_shirt(s):
    shirt(s, s.line('20 74, 38 78 50 78', 7), s.area('50 0, 0 0, 0 28, 24 24 50 29') | s.line('3 53, 20 57', 7))


@sprite(256, across=100, name='Kits2D/shirt_002')
def chevron_shirt(s):
    shirt(s, s.line('20 66, 50 79', 8), s.area('0 50, 23 58, 23 75, 0 75') | s.line('36 11, 16 18 11 34', 7))


@sprite(256, across=100, name='Kits2D/shirt_003')
def hooped_shirt(s):
    hoops = s.box(0, 26, 100, 31) | s.box(0, 67, 100, 72) | s.box(0, 79, 100, 84)
    shirt(s, hoops, s.line('10 30, 25 36', 4) | s.line('6 43, 23 48', 4) | s.line('3 56, 20 60', 4))


@sprite(256, across=100, name='Kits2D/shirt_004')
def panelled_shirt(s):
    shirt(s, s.area('0 0, 28 0, 33 48, 35 100, 0 100'), s.box(0, 0, 27, 100))


@sprite(256, across=100, name='Kits2D/shirt_005')
def jagged_shirt(s):
    shirt(s, s.area('20 100, 25 66, 31 78, 37 66, 44 78, 50 66, 50 100'), s.area('0 75, 5 44, 10 54, 15 45, 18 57, 23 49, 22 75'))


@sprite(256, across=100, name='Kits2D/shirt_006')
def sashed_shirt(s):
    shirt(s, s.line('24 16, 78 86', 13), s.area('0 54, 22 60, 22 75, 0 75'), both_sides=False)
