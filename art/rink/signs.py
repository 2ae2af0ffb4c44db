"""Seats, suites and the scoreboard."""
import numpy as np

from drawing import Sheet, grey, mix
from palette import BLUE, GOLD, NAVY, NIGHT, ORANGE, RED, SKY, WHITE
from sheets import everything, pixels, save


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


for draw in (stands, suites, score_screen, digits):
    draw()
