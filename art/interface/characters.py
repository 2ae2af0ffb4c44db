"""The rooms in which characters are picked and upgraded, and what stands in them."""
import numpy as np

from drawing import Shape, grey, mix, sprite
from palette import BLUE, GOLD, GREEN, ICE, NAVY, NIGHT, ORANGE, RED, SKY, WHITE, rgb

WOOD, DARK_WOOD = rgb('#C9803C'), rgb('#6B3A1C')
SHIRT = '35 14, 42 20 50 20, 58 20 65 14, 84 23, 98 56, 83 63, 75 46, 76 92, 24 92, 25 46, 17 63, 2 56, 16 23'


def picture(width, height=None, across=None, samples=4, finer=False):
    return lambda draw: sprite(width, height, across, f'Sprites/Characters/{draw.__name__}', samples, finer)(draw)


def darken_edges(s, x, y, strength):
    edge = np.clip(np.hypot((s.x - x) / 800, (s.y - y) / 560) - 0.35, 0, 1)[..., None] ** 1.3 * strength
    s.paint[..., :3] *= 1 - np.clip(edge, 0, 0.9)


@picture(1280, 720, samples=1)
def showroom(s):
    """Nearly grey: the screen gives it the colour of the character's rarity."""
    floor = 520
    s.fill(s.box(0, 0, 1280, 720), (0.16, 0.18, 0.34), (0.36, 0.4, 0.6))
    s.fill(s.oval(640, 340, 300, 280), WHITE, alpha=0.95, blur=80)
    turn = np.degrees(np.arctan2(s.x - 640, 340 - s.y))
    s.fill(Shape(s, (turn + 5) % 20 < 10), WHITE, alpha=0.13, blur=1.2)
    for radius in 205, 290, 395:
        s.fill(s.ring(640, 340, radius + 3, radius), WHITE, alpha=0.25, blur=1.2)
    chance = np.random.default_rng(5)
    for size, share in (2, 0.00016), (7, 0.00004):
        s.fill(Shape(s, chance.random(s.x.shape) < share).grown(size), WHITE, alpha=0.5 - size * 0.04, blur=size / 3)
    ice = s.oval(640, 1000, 1700, 1000 - floor)
    s.fill(ice, (0.5, 0.56, 0.74), (0.14, 0.16, 0.32), blur=1.5)
    s.fill(ice.moved(0, -3) - ice, WHITE, alpha=0.8, blur=1.5)
    s.fill(s.oval(640, 585, 330, 60), WHITE, alpha=0.6, blur=35)
    for x in 430, 850:
        s.fill(s.area(f'{x - 12} 40, {x + 12} 40, 790 600, 490 600'), WHITE, alpha=0.09, blur=10)
    darken_edges(s, 640, 360, 1.0)


@picture(660, 300, across=440, finer=True)
def podium(s):
    """A giant puck with a top of ice."""
    def drum(y, rx, ry, height):
        return s.oval(220, y, rx, ry) | s.box(220 - rx, y, 220 + rx, y + height) | s.oval(220, y + height, rx, ry)

    s.fill(s.oval(220, 134, 205, 44), NIGHT, alpha=0.7, blur=8)
    s.inked(drum(78, 190, 40, 46), mix(NAVY, BLUE, 0.3), NIGHT, outline=2)
    side = drum(78, 190, 40, 46) - s.oval(220, 78, 190, 40)
    s.fill(side & s.box(110, 0, 190, 200), SKY, alpha=0.2, blur=10)
    lamps = s.oval(220, 102, 190, 40) - s.oval(220, 96, 190, 40)
    s.fill(lamps & side, SKY, blur=4)
    s.fill(lamps & side & Shape(s, (np.arcsin(np.clip((s.x - 220) / 190, -1, 1)) * 9) % 1 < 0.72), WHITE)
    s.fill(s.oval(220, 78, 190, 40), mix(GOLD, WHITE, 0.4), mix(GOLD, ORANGE, 0.5))
    s.fill(s.oval(220, 77, 178, 35), mix(SKY, ICE, 0.5), WHITE)
    s.fill(s.oval(220, 77, 150, 28) - s.oval(220, 76.6, 144, 26), BLUE, alpha=0.55)
    s.fill(s.oval(220, 78, 85, 13), NAVY, alpha=0.5, blur=6)


def stall(s, x, top, bench):
    """One player's place: a lit niche with spare sticks and a bottle."""
    niche = s.box(x - 104, top, x + 104, bench, 8)
    s.fill(niche.grown(9), mix(WOOD, DARK_WOOD, 0.25), DARK_WOOD, blur=0.7)
    s.fill(niche, mix(NAVY, BLUE, 0.6), mix(NAVY, NIGHT, 0.3), blur=0.7)
    s.fill(niche & Shape(s, (s.x - x + 13) % 26 < 1.5), NIGHT, alpha=0.3)
    s.fill(s.area(f'{x - 30} {top}, {x + 30} {top}, {x + 100} {bench}, {x - 100} {bench}') & niche, SKY, alpha=0.28, blur=14)
    s.fill(niche - niche.moved(0, 14), NIGHT, alpha=0.5, blur=4)
    s.fill(s.box(x - 40, top + 2, x + 40, top + 8, 3), WHITE, blur=1.5)
    s.fill(s.oval(x, top + 6, 60, 16), ICE, alpha=0.5, blur=12)
    for lean in 0, 14:
        stick = s.line(f'{x - 92 + lean} {top + 90}, {x - 78 + lean} {bench - 14}, {x - 48 + lean} {bench - 5}', 6)
        s.fill(stick, mix(WOOD, NAVY, 0.45), NIGHT, blur=0.8)
    bottle = s.box(x + 66, bench - 42, x + 88, bench, 5) | s.box(x + 72, bench - 51, x + 82, bench, 2)
    s.fill(bottle, mix(GREEN, NAVY, 0.45), blur=0.8)


@picture(1280, 720, samples=1, finer=True)
def dressing_room(s):
    top, bench, floor = 150, 420, 470
    s.fill(s.box(0, 0, 1280, 720), NAVY, mix(NAVY, BLUE, 0.4))
    s.fill(s.box(0, 104, 1280, 122), BLUE, blur=0.7)
    s.fill(s.box(0, 127, 1280, 132), GOLD, blur=0.7)
    for x in range(154, 1380, 236):
        stall(s, x, top, bench)
    s.fill(s.box(0, bench, 1280, floor), DARK_WOOD, NIGHT)
    s.fill(s.box(0, bench - 2, 1280, bench + 18), mix(WOOD, WHITE, 0.2), mix(WOOD, DARK_WOOD, 0.4), blur=0.7)
    ground = s.box(0, floor, 1280, 720)
    s.fill(ground, mix(NAVY, BLUE, 0.55), NAVY)
    depth = 900 / np.maximum(s.y - 250, 1)
    seams = ((s.x - 390) * depth / 420) % 1 < 0.012
    s.fill(Shape(s, seams | (depth * 2.2 % 1 < 0.025)) & ground, NIGHT, alpha=0.35, blur=0.8)
    s.fill(s.box(0, floor - 10, 1280, floor + 10), NIGHT, alpha=0.6, blur=9)
    s.fill(s.oval(390, 530, 380, 42), SKY, alpha=0.35, blur=30)
    darken_edges(s, 420, 370, 0.9)


@picture(354, 126, across=236, finer=True)
def mat(s):
    s.fill(s.oval(118, 44, 106, 25), SKY, alpha=0.7, blur=5)
    s.inked(s.oval(118, 40, 102, 23) | s.box(16, 40, 220, 46) | s.oval(118, 46, 102, 23), SKY, BLUE, outline=1.5)
    s.fill(s.oval(118, 40, 98, 21), mix(SKY, ICE, 0.5), WHITE)
    s.fill(s.oval(118, 40, 60, 9), NAVY, alpha=0.45, blur=4)


@picture(256, across=110, finer=True)
def vacancy(s):
    """A shirt that nobody wears yet."""
    shirt = s.area(SHIRT).moved(5, 2).grown(-2).grown(2)
    s.fill(shirt, NIGHT, alpha=0.55)
    s.fill(shirt - shirt.grown(-2), SKY)
    s.fill(s.box(51, 42, 59, 72, 3) | s.box(40, 53, 70, 61, 3), WHITE)


@picture(256, across=100, samples=2, finer=True)
def rays(s):
    """White, to be tinted; they fade away from the middle."""
    turn = np.degrees(np.arctan2(s.x - 50, s.y - 50))
    s.fill(Shape(s, turn % 30 < 15) | s.oval(50, 50, 20), WHITE, blur=0.4)
    s.paint *= np.clip(1.6 * (1 - np.hypot(s.x - 50, s.y - 50) / 49), 0, 1)[..., None]


@picture(192, across=100, finer=True)
def tier_arrow(s):
    """White, to be tinted."""
    arrow = s.area('50 10, 88 52, 66 52, 66 88, 34 88, 34 52, 12 52').grown(-2).grown(3)
    s.inked(arrow, WHITE, grey(0.72), outline=4)
    s.fill(arrow & s.box(50, 0, 100, 100), NIGHT, alpha=0.12)


@picture(96, across=100)
def health(s):
    heart = s.area('50 88, 8 56 9 34, 11 13 31 13, 44 13 50 28, 56 13 69 13, 89 13 91 34, 92 56 50 88')
    s.inked(heart, mix(RED, WHITE, 0.25), RED, outline=5)
    s.fill(s.oval(30, 31, 9, 7), WHITE, alpha=0.7)


@picture(96, across=100)
def attack(s):
    s.inked(s.area('62 7, 18 56, 45 56, 36 93, 83 40, 55 40'), mix(GOLD, WHITE, 0.3), ORANGE, outline=5)


@picture(96, across=100)
def defence(s):
    shield = s.area('50 8, 68 18 86 18, 88 72 50 92, 12 72 14 18, 32 18 50 8')
    s.inked(shield, mix(SKY, WHITE, 0.3), BLUE, outline=5)
    s.fill(shield & s.box(50, 0, 100, 100), NIGHT, alpha=0.18)
