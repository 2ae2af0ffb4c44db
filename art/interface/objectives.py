"""The signs of the objectives, and of the rewards that are had for an advert."""
from drawing import grey, mix, sprite
from goods import PALE_GOLD, glint
from palette import BLUE, GOLD, GREEN, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, WHITE


def sign(size):
    return lambda draw: sprite(size, across=100, name=f'Sprites/Objectives/{draw.__name__}', samples=3, finer=True)(draw)


@sign(96)
def star(s):
    """White, so that it can be grey until it is earned and golden after."""
    s.inked(s.star(50, 52, 39, 19).grown(4), WHITE, grey(0.74), outline=4, drop=3)
    s.fill(s.star(50, 51, 24, 11).grown(2), WHITE, alpha=0.6)


@sign(192)
def clipboard(s):
    s.inked(s.box(17, 12, 83, 92, 8), ORANGE, mix(ORANGE, NIGHT, 0.35), drop=2)
    s.inked(s.box(24, 21, 76, 85, 3), WHITE, ICE, outline=1.2)
    s.inked(s.box(35, 11, 65, 25, 4) | s.oval(50, 11, 7), ICE, STEEL, outline=2.2)
    for y, is_done in (38, True), (55, True), (72, False):
        s.inked(s.box(30, y - 4.5, 39, y + 4.5, 1.5), WHITE, outline=1.3)
        s.fill(s.line(f'47 {y}, 69 {y}', 4.5), STEEL if is_done else BLUE)
        if is_done:
            s.inked(s.line(f'30.5 {y - 1}, 34.5 {y + 3}, 41.5 {y - 6}', 3.4), GREEN, outline=1)


@sign(192)
def gift(s):
    loop = s.area('50 32, 38 2 24 12, 16 30 50 32') - s.area('44 28, 36 12 29 17, 27 26 44 28')
    s.inked(loop.doubled(), PALE_GOLD, ORANGE, outline=2.5)
    s.inked(s.box(18, 44, 82, 91, 5), RED, mix(RED, NIGHT, 0.35), drop=2)
    s.fill(s.box(18, 44, 82, 56), NIGHT, alpha=0.3)
    s.inked(s.box(42, 46, 58, 91), mix(GOLD, ORANGE, 0.4), GOLD, outline=1.2)
    s.inked(s.box(11, 32, 89, 49, 4), mix(RED, WHITE, 0.3), RED, outline=2.5)
    s.inked(s.box(41, 30, 59, 49, 2), PALE_GOLD, GOLD, outline=1.5)
    glint(s, 84, 22, 9)
    glint(s, 26, 70, 6)


@sign(96)
def advert(s):
    s.sticker(s.box(9, 19, 91, 77, 13))
    s.fill(s.area('41 35, 65 48, 41 61').grown(3), NAVY)


@sign(96)
def stopwatch(s):
    s.inked(s.oval(50, 56, 35) | s.box(39, 8, 61, 17, 3) | s.box(45, 12, 55, 26) | s.line('72 32, 79 25', 9),
            SKY, BLUE, outline=4)
    s.inked(s.oval(50, 56, 25), WHITE, ICE, outline=1.5)
    s.fill(s.line('50 39, 50 56, 62 63', 6), NAVY)
