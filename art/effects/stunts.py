"""The particles of the powers that smash, charge, fly and bewitch. What is white and grey takes its colour in the game."""
import numpy as np

from drawing import grey, mix, polar, sprite
from layers import layered
from palette import BLUE, GOLD, NIGHT, ORANGE, RED, SKY, STEEL, VIOLET, WHITE

PINK = mix(RED, (1, 0.6, 0.9), 0.55)


def picture(name, width, across=100):
    return sprite(width, across=across, name=f'Textures/Effects/{name}')


def coil(turns, reach, start=0):
    return [polar(50, 50, reach * share, start + 360 * turns * share) for share in np.linspace(0, 1, 160)]


@picture('billow', 768, across=200)
def billow(sheet):
    """Four puffs of smoke, each lobe with its own shade."""
    rng = np.random.default_rng(5)
    for x, y in (50, 50), (150, 50), (50, 150), (150, 150):
        lobes = [(*polar(x, y, rng.uniform(22, 27), lobe * 60 + rng.uniform(-14, 14)), rng.uniform(16, 21)) for lobe in range(6)]
        for across, down, size in [*sorted(lobes, key=lambda lobe: lobe[1]), (x, y, 25)]:
            ball = sheet.oval(across, down, size)
            sheet.fill(ball, grey(0.72))
            sheet.fill(ball & sheet.oval(across - 2, down - 5, size - 1), WHITE)


@layered
def cracks(sheet):
    """Ice that has been struck in the middle: the sunken core, and lines with a pale edge."""
    rng = np.random.default_rng(8)
    rays = [[polar(50, 50, reach * length, ray * 360 / 11 + rng.uniform(-9, 9)) for reach in (0, 9, 17, 27, 37, 48)]
            for ray, length in enumerate(rng.uniform(0.65, 1, 11))]
    lines = sheet.area(ray[1] for ray in rays)
    for ray, neighbour in zip(rays, rays[1:] + rays[:1]):
        for step, width in enumerate((2, 1.6, 1.3, 1, 0.8)):
            lines |= sheet.line(ray[step:step + 2], width)
        for ring in 2, 3:
            if rng.random() < 0.75:
                lines |= sheet.line([ray[ring], neighbour[ring]], 0.8)
    return sheet.area(ray[2] for ray in rays), lines.grown(0.5), lines


@layered
def howl(sheet):
    """A ring of noise, on its dark rim."""
    teeth = sheet.area(polar(50, 50, 40 if i % 2 else 48, i * 180 / 22) for i in range(44))
    band = teeth - teeth.grown(-3.6)
    return band.grown(1.1), band


@picture('sweat', 128)
def sweat(sheet):
    drop = sheet.oval(50, 62, 25) | sheet.area('50 10, 72 50, 28 50')
    sheet.inked(drop, SKY, BLUE, outline=5)
    sheet.fill(sheet.oval(41, 60, 6, 10), WHITE)


@picture('cannonball', 384)
def cannonball(sheet):
    ball = sheet.oval(50, 50, 44)
    sheet.inked(ball, mix(NIGHT, STEEL, 0.45), NIGHT, outline=3)
    sheet.fill(ball - sheet.oval(47, 44, 44), ORANGE)
    sheet.fill(sheet.oval(35, 32, 11, 8), mix(STEEL, WHITE, 0.6))


@picture('heart', 256)
def heart(sheet):
    shape = (sheet.oval(32, 37, 21) | sheet.area('15 49, 50 88, 51 88, 51 34')).doubled()
    sheet.inked(shape, PINK, RED, outline=4)
    sheet.fill(sheet.oval(29, 31, 8, 6), WHITE)


@picture('spiral', 512)
def spiral(sheet):
    disc = sheet.oval(50, 50, 46)
    sheet.fill(disc.grown(2), mix(VIOLET, NIGHT, 0.4))
    sheet.fill(disc, VIOLET)
    sheet.fill(sheet.line(coil(3.3, 50), 7.5) & disc, mix(PINK, WHITE, 0.6))


@layered
def whirl(sheet):
    """Three streamers that chase each other, on their dark rims."""
    def streamer(start):
        shares = np.linspace(0, 1, 40)
        outer = [polar(50, 50, 36 + 11 * share, start + 115 * share) for share in shares]
        inner = [polar(50, 50, 36 + 11 * share - 10 * np.sin(np.pi * share ** 2), start + 115 * share) for share in shares]
        return sheet.area(outer + inner[::-1])

    streamers = streamer(0) | streamer(120) | streamer(240)
    return streamers.grown(1), streamers


@picture('dial', 1024)
def dial(sheet):
    sheet.fill(sheet.oval(50, 50, 44), SKY, alpha=0.4)
    sheet.inked(sheet.ring(50, 50, 47, 42), GOLD, ORANGE, outline=1.5)
    for hour in range(12):
        mark = sheet.line([polar(50, 50, reach, hour * 30) for reach in (34 if hour % 3 else 30, 38)], 2.4)
        sheet.inked(mark, WHITE, outline=1)


@picture('dial_hand', 768)
def dial_hand(sheet):
    sheet.inked(sheet.area('50 8, 57 22, 52.5 22, 53 56, 47 56, 47.5 22, 43 22') | sheet.oval(50, 50, 5), GOLD, outline=1.6)


@picture('cards', 256, across=200)
def cards(sheet):
    """What falls out of a magician's sleeve: two cards and two stars."""
    for x, colour in (50, RED), (150, NIGHT):
        sheet.inked(sheet.box(x - 27, 12, x + 27, 88, 7), WHITE, outline=4)
        sheet.fill(sheet.area(((x, 28), (x + 16, 50), (x, 72), (x - 16, 50))), colour)
        sheet.inked(sheet.star(x, 153, 38, 17), GOLD, ORANGE, outline=4)
