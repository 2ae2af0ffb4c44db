"""The repeating pictures of the scenery. Most are nearly white, for a paint's colour to tint; where alpha is 0 they glow."""
import numpy as np
from scipy import ndimage

from drawing import Sheet, grey, mix
from noise import blend, cells, clouds, step
from palette import rgb
from sheets import everything, pixels, save_picture

SIZE = 256
SHAPE = (SIZE, SIZE)
WARM_WINDOWS = [rgb(code) for code in ('#FFD27A', '#FFB85C', '#FFE6A8', '#FFC870', '#8FD8FF', '#FF9AC8')]


def courses(dice, rows, columns, joint, variety, size=SIZE):
    """Blocks in staggered rows, each of its own tone, bright along the top edge and dark in the joints."""
    y, x = np.indices((size, size)) + 0.5
    row, down = np.divmod(y, size / rows)
    row = row.astype(int)
    shifts = (np.arange(rows) % 2 / 2 + dice.uniform(-0.15, 0.15, rows)) * size / columns
    column, across = np.divmod((x + shifts[row]) % size, size / columns)
    edge = np.minimum(np.minimum(down, size / rows - down), np.minimum(across, size / columns - across))
    tones = 0.9 + dice.uniform(-variety, variety, (rows, columns, 1)) + dice.normal(0, variety / 7, (rows, columns, 3))
    bevel = 0.1 * (1 - step(joint * 2, joint * 4, down)) - 0.12 * step(size / rows - joint * 5, size / rows, down)
    return (tones[row, column.astype(int)] + bevel[..., None]) * (0.55 + 0.45 * step(joint * 0.4, joint * 1.4,
                                                                                     edge))[..., None]


def planks(dice):
    return courses(dice, 8, 1, 1.2, 0.08) + 0.03 * clouds(dice, SHAPE, (0.7, 22))[..., None]


def stone(dice):
    return courses(dice, 6, 4, 1.8, 0.1) + (0.022 * clouds(dice, SHAPE, 5) + 0.012 * clouds(dice, SHAPE, 1))[..., None]


def brick(dice):
    return courses(dice, 16, 6, 0.9, 0.1) + 0.025 * clouds(dice, SHAPE, 14)[..., None]


def shingles(dice):
    return courses(dice, 8, 8, 1, 0.09) * (0.78 + 0.3 * (np.arange(SIZE) % 32 / 32))[:, None, None]


def plates(dice):
    y, x = np.indices(SHAPE)
    rivets = 1 - step(1, 2.2, np.hypot(x % 16 - 8, y % 64 - 8))
    return courses(dice, 4, 2, 0.9, 0.04) + (0.025 * clouds(dice, SHAPE, (25, 3)) - 0.25 * rivets)[..., None]


def snow(dice):
    drifts = clouds(dice, SHAPE, (7, 14)) + 0.2 * clouds(dice, SHAPE, 2)
    return blend(np.ones(3), rgb('#CFDDF5'), step(-0.2, 0.6, drifts - np.roll(drifts, 3, axis=0)) * 0.5)


def asphalt(dice):
    _, edge = cells(dice.uniform(0, SIZE, (7, 2)), SHAPE)
    cracks = (1 - step(0, 1, np.abs(edge + clouds(dice, SHAPE, 3) - 1))) * step(0, 1, clouds(dice, SHAPE, 20))
    return np.dstack([0.86 + 0.035 * clouds(dice, SHAPE, 0.6) + 0.04 * clouds(dice, SHAPE, 16) - 0.3 * cracks] * 3)


def cobbles(dice):
    grid = np.indices((8, 8)).reshape(2, -1).T * 32.0
    number, edge = cells(grid + dice.uniform(0, 20, grid.shape), SHAPE)
    tones = 0.88 + dice.uniform(-0.1, 0.1, (64, 1)) + dice.normal(0, 0.015, (64, 3))
    return tones[number] * (0.5 + 0.38 * step(0.3, 2.2, edge) + 0.16 * step(2, 10, edge))[..., None]


def floes(dice):
    """Sea ice: plates with bright rims and dark water between, under drifts of snow. It covers much ground close to the glass."""
    fine = 8
    shape = (SIZE * fine, SIZE * fine)
    number, edge = cells(dice.uniform(0, SIZE * fine, (46, 2)), shape)
    ice = blend(np.array(rgb('#7FD0E4')), rgb('#C9F0F7'), dice.uniform(0, 1, 46)[number])
    ice = blend(blend(ice, rgb('#F2FCFF'), 1 - step(12, 28, edge)), rgb('#2C86B4'), 1 - step(5, 7.5, edge))
    drifts = clouds(dice, shape, (56, 104)) + 0.14 * clouds(dice, shape, 8) + 0.03 * clouds(dice, shape, 2)
    return blend(ice, rgb('#FAFDFF'), step(0.35, 0.6, drifts))


def with_glow(sheet, lit):
    samples = sheet.samples
    return np.dstack((pixels(sheet)[..., :3], 1 - ndimage.uniform_filter(lit.mask * 1.0, samples)[::samples, ::samples]))


def tenement(dice):
    """Four storeys of four windows, about half of them lit."""
    s = Sheet(512, across=400, samples=2)
    s.paint[..., :3], s.paint[..., 3] = courses(dice, 64, 28, 1, 0.09, 1024), 1
    lit = s.box(0, 0, 0, 0)
    for top in range(0, 400, 100):
        for left in range(0, 400, 100):
            s.fill(s.box(left + 22, top + 14, left + 78, top + 22) | s.box(left + 22, top + 80, left + 78, top + 86),
                   grey(1))
            s.fill(s.box(left + 26, top + 22, left + 74, top + 80), grey(0.22))
            panes = s.box(left + 29, top + 25, left + 71, top + 78) - s.box(left, top + 49, left + 99, top + 52)
            if dice.uniform() < 0.55:
                colour = WARM_WINDOWS[dice.integers(len(WARM_WINDOWS))]
                s.fill(panes, colour, mix(colour, rgb('#C0502A'), 0.45))
                s.fill(panes & s.box(left, top, left + 99, top + dice.uniform(26, 50)), rgb('#A8503A'), alpha=0.5)
                lit |= panes
            else:
                s.fill(panes, rgb('#5A78C8'), rgb('#26305C'))
    return with_glow(s, lit)


def offices(dice):
    s = Sheet(SIZE, across=120, samples=2)
    s.fill(everything(s), grey(0.9))
    lit = s.box(0, 0, 0, 0)
    for top in range(0, 120, 10):
        busy = dice.uniform(0.1, 0.8)
        for left in range(0, 120, 10):
            window = s.box(left + 2, top + 2.5, left + 8, top + 8)
            shines = dice.uniform() < busy
            s.fill(window, WARM_WINDOWS[dice.integers(5)] if shines else grey(0.55))
            lit = lit | window if shines else lit
    return with_glow(s, lit)


def build():
    for draw in (planks, stone, brick, shingles, plates, snow, asphalt, cobbles, floes, tenement, offices):
        save_picture(f'Stadiums/tiles/{draw.__name__.capitalize()}', draw(np.random.default_rng(5)),
                     levels=85 if draw is floes else 255)
