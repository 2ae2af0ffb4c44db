"""The surface of the ice, the logos painted under it, and the marks under the puck."""
import numpy as np
from PIL import Image, ImageDraw
from scipy import ndimage

from drawing import Sheet, mix, polar
from palette import BLUE, GOLD, GREEN, NAVY, NIGHT, ORANGE, RED, SKY, VIOLET, WHITE
from sheets import everything, pixels, save, save_grid

TILE, TILE_METRES = 1024, 13


def skate_marks(dice, count):
    """Pairs of curved cuts that run over the tile's edges and come in again."""
    size = TILE * 2
    image = Image.new('L', (size, size))
    pen, metre = ImageDraw.Draw(image), size / TILE_METRES
    for _ in range(count):
        length, bend, depth = dice.uniform(1.2, 7), dice.normal(0, 0.22), dice.uniform(0.2, 1) ** 2
        along = np.linspace(0, 1, 40)
        heading = dice.normal(0, 0.8) + bend * length * along
        steps = np.column_stack((np.sin(heading), np.cos(heading))) * length * metre / 40
        path = dice.uniform(0, size, 2) + np.cumsum(steps, axis=0)
        width = int(dice.integers(2, 5))
        for track in (path, path + dice.normal(0, 0.15, 2) * metre)[:dice.integers(1, 3)]:
            for start, end, share in zip(track, track[1:], along):
                for shift in {tuple(start // size * size), tuple(end // size * size)}:
                    pen.line([tuple(start - shift), tuple(end - shift)], int(255 * depth * np.sin(np.pi * share) ** 0.6), width)
    return np.asarray(image.resize((TILE, TILE), Image.BOX)) / 255


def surface():
    """Red is the cloudiness of clean ice round one half, green the first cuts, blue those of a whole period."""
    dice = np.random.default_rng(7)

    def clouds(size):
        noise = ndimage.gaussian_filter(dice.normal(size=(TILE, TILE)), size, mode='wrap')
        return noise / noise.std()

    frost = 0.5 + 0.07 * clouds(60) + 0.05 * clouds((30, 9)) + 0.035 * clouds(3)
    worn = skate_marks(dice, 420)
    save('ice', np.dstack((frost, skate_marks(dice, 150), worn + ndimage.gaussian_filter(worn, 9, mode='wrap'))))


def lettered(s, words, radius, size, colour, below=False):
    """Words along a circle round the middle."""
    widths = np.array([max(s.text(letter, 50, 50, size).mask.any(axis=0).sum() / s.fine, 2) + 1.3 for letter in words])
    angles = np.degrees((np.cumsum(widths) - widths / 2 - widths.sum() / 2) / radius)
    baseline = 50 + (radius if below else -radius) + size * 0.36
    for letter, angle in zip(words, angles):
        s.fill(s.text(letter, 50, baseline, size).turned(-angle if below else angle), colour)


def centre_logo(name, above, below, main, second, emblem):
    """Paint multiplies the ice, so white is bare ice. It is pale, so that puck and players stand out on it."""
    s = Sheet(1024, across=100, samples=2)
    s.fill(everything(s), WHITE)
    s.fill(s.ring(50, 50, 46.5, 32), main)
    s.fill(s.ring(50, 50, 30.8, 29.6), second)
    s.fill(s.oval(50, 50, 28.4), mix(main, WHITE, 0.8))
    lettered(s, above, 39.2, 10.5, WHITE)
    lettered(s, below, 39.2, 10.5, WHITE, below=True)
    for x in (10.8, 89.2):
        s.fill(s.star(x, 50, 4, 1.8), second)
    emblem(s, main, second)
    s.fill(s.oval(50, 50, 4.6), WHITE)
    s.fill(s.oval(50, 50, 3.2), BLUE)
    save(name, 1 - (1 - pixels(s)[..., :3]) * 0.5)


def crossed_sticks(s, main, second):
    s.fill(s.star(50, 50, 27, 13, 8), mix(second, WHITE, 0.3))
    stick = s.line('35 31, 58 63', 3.6) | s.line('58 63, 61 68 65 67, 71 63', 5.4)
    for one in (stick, stick.mirrored()):
        s.fill(one.grown(1), WHITE)
        s.fill(one, mix(main, NAVY, 0.5))


def sun(s, main, second):
    s.fill(s.area(polar(50, 50, 17 if i % 2 else 27, i * 15) for i in range(24)), main)
    s.fill(s.oval(50, 50, 15.5), WHITE)
    s.fill(s.oval(50, 50, 14), second)


def snowflake(s, main, second):
    arm = s.line('50 50, 50 25', 2.8) | s.line('43 29, 50 36, 57 29', 2.4)
    s.fill(s.star(50, 50, 20, 10, 6).turned(30), second)
    for degrees in range(0, 360, 60):
        s.fill(arm.turned(degrees), main)


def ice_adverts():
    sheets = [Sheet(1020, 300, across=340, samples=2) for _ in range(3)]
    for s in sheets:
        s.fill(everything(s), WHITE)
    title, left, right = sheets
    title.fill(title.text('BLUELINE', 170, 66, 72).leaning(0.18), mix(BLUE, WHITE, 0.76))
    title.fill(title.area('30 76, 306 74, 302 86, 60 84'), mix(RED, WHITE, 0.74))
    left.fill(left.box(14, 12, 326, 88, 38) - left.text('FIZZBERG', 170, 72, 62), mix(RED, WHITE, 0.7))
    right.fill(right.text('YETIMILK', 200, 72, 60) | right.area('10 74, 34 24, 46 46, 54 36, 72 74'),
               mix(GREEN, mix(SKY, WHITE, 0.7), 0.55))
    save_grid('ice_adverts', sheets, 1)


def puck_marks():
    plain, marked = Sheet(128, across=100), Sheet(128, across=100)
    plain.fill(plain.oval(50, 50, 27), NIGHT, blur=9)
    marked.fill(marked.oval(50, 50, 36), GOLD, alpha=0.55, blur=5)
    marked.fill(marked.ring(50, 50, 41, 33), ORANGE, blur=0.8)
    marked.fill(marked.oval(50, 50, 14), NIGHT, alpha=0.7, blur=4)
    save('puck_shadow', pixels(plain))
    save('puck_highlight', pixels(marked))


surface()
centre_logo('centre_harbour', 'HARBOUR', 'ICE DOME', BLUE, GOLD, crossed_sticks)
centre_logo('centre_ember', 'EMBER', 'GARDEN', RED, GOLD, sun)
centre_logo('centre_aurora', 'AURORA', 'PALACE', VIOLET, GREEN, snowflake)
ice_adverts()
puck_marks()
