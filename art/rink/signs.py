"""Seats, suites, banners, the ribbon boards and the score cube."""
import numpy as np

from drawing import Sheet, grey, mix
from palette import BLUE, GOLD, NAVY, NIGHT, ORANGE, RED, SKY, WHITE
from sheets import everything, pixels, save, save_grid

# In what a team's colours replace, green is the first colour, red the second, and blue the shading.
FIRST, SECOND, PLAIN, DARK = (0, 1, 1), (1, 0, 1), (0, 0, 1), (0, 1, 0.16)


def stands():
    """One row of a section: above, what stands upright behind it; below, its floor. Half an aisle lies at each side."""
    s = Sheet(512, 128, across=200)
    s.fill(everything(s), grey(0.2))
    for seat in range(8):
        left = 14 + seat * 21.5
        s.fill(s.box(left + 1, 1, left + 20, 27, 5), grey(0.8), grey(0.45))
        s.fill(s.box(left + 1, 27, left + 20, 39, 4), grey(0.4), grey(0.62))
    aisles = s.box(0, 0, 11, 50).doubled()
    s.fill(aisles, grey(0.42))
    s.fill(aisles & s.box(0, 25, 200, 50), grey(0.55), grey(0.75))
    s.fill(aisles & s.box(0, 46, 200, 50), WHITE)
    save('stands', pixels(s)[..., :3])


def suites():
    s = Sheet(1024, 176, across=400)
    dice = np.random.default_rng(3)
    s.fill(everything(s), NIGHT)
    for left in range(0, 400, 100):
        window = s.box(left + 5, 12, left + 95, 54, 2)
        s.fill(window, mix(mix(GOLD, ORANGE, dice.uniform(0.2, 0.8)), NAVY, 0.3), mix(ORANGE, NIGHT, 0.72))
        for x in (25, 50, 75):
            s.fill(s.oval(left + x, 14, 4, 1.6), mix(GOLD, WHITE, 0.7), blur=0.7)
        for x in left + dice.choice(np.arange(14, 90, 12), 4, replace=False):
            y = dice.uniform(28, 34)
            s.fill((s.oval(x, y, 3.3, 3.8) | s.box(x - 6, y + 4, x + 6, 70, 4)) & window, mix(NIGHT, NAVY, dice.uniform()))
    save('suites', pixels(s)[..., :3])


def banners():
    def banner(words, year, ground, ink):
        s = Sheet(192, 384, across=100, samples=3)
        cloth = s.area('2 0, 98 0, 98 166, 50 198, 2 166')
        s.fill(cloth, PLAIN)
        s.fill(cloth.grown(-4), ground)
        s.fill(s.box(6, 12, 94, 20) | s.line('10 156, 50 182, 90 156', 6), ink)
        s.fill(s.text(words, 50, 46, 22) | s.text(year, 50, 152, 38), PLAIN)
        cup = s.area('30 58, 70 58, 70 92 54 96, 54 106, 66 114, 34 114, 46 106, 46 96, 30 92 30 58')
        cup |= s.ring(29, 72, 10, 6).doubled()
        s.fill(cup if words != 'LEGEND' else s.star(50, 88, 30, 13), ink)
        return s

    save_grid('banners', [banner('CHAMPS', "'87", FIRST, SECOND), banner('LEGEND', '41', DARK, FIRST),
                          banner('CUP', "'04", FIRST, PLAIN), banner('CHAMPS', "'19", DARK, SECOND)], 4)


def ribbon():
    s = Sheet(3072, 96, across=3200, samples=2)
    s.fill(everything(s), DARK)
    for left, words, ground, ink in ((0, "LET'S GO!", FIRST, PLAIN), (800, 'BLUELINE', DARK, PLAIN),
                                     (1600, 'GET LOUD!', FIRST, PLAIN), (2400, 'HOME ICE', DARK, SECOND)):
        s.fill(s.box(left, 0, left + 800, 100), ground)
        s.fill(s.text(words, left + 290, 82, 94).leaning(0.18), ink)
        for x in range(left + 570, left + 770, 66):
            s.fill(s.area([(x, 10), (x + 30, 10), (x + 62, 50), (x + 30, 90), (x, 90), (x + 32, 50)]),
                   SECOND if ground is FIRST else FIRST)
    save('ribbon', pixels(s)[..., :3])


def score_screen():
    s = Sheet(768, 432, across=160, samples=2)
    s.fill(everything(s), NIGHT)
    s.fill(s.box(3, 3, 157, 87, 3), mix(BLUE, NAVY, 0.35), NAVY)
    s.inked(s.text('BLUELINE', 80, 24, 22).leaning(0.18), WHITE, SKY, outline=1, drop=1)
    for x, words in ((28, 'HOME'), (132, 'GUEST')):
        s.fill(s.box(x - 21, 42, x + 21, 82, 3), NIGHT)
        s.fill(s.text(words, x, 39, 11), WHITE)
    s.fill(s.box(54, 50, 106, 74, 3), NIGHT)
    s.fill(s.oval(80, 58, 1.3) | s.oval(80, 66, 1.3), RED)
    save('score_screen', pixels(s)[..., :3])


def digits():
    s = Sheet(800, 128, samples=2)
    for digit in range(10):
        s.fill(s.text(str(digit), digit * 80 + 40, 106, 118), WHITE)
    save('digits', pixels(s))


def flash():
    s = Sheet(128, across=100)
    s.fill(s.oval(50, 50, 16), mix(SKY, WHITE, 0.6), alpha=0.7, blur=10)
    s.fill(s.star(50, 50, 46, 4, 4) | s.oval(50, 50, 8), WHITE, blur=1.2)
    save('flash', pixels(s))


for draw in (flash, stands, suites, banners, ribbon, score_screen, digits):
    draw()
