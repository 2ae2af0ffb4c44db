"""A wide painting, and the things that grow in all of them. It is painted back to front; y runs downwards."""
import math
import random

import numpy as np
from PIL import Image, ImageDraw
from scipy import ndimage

from drawing import ASSETS, CORNER, lean, mix, trace
from palette import WHITE, rgb

WIDTH, HEIGHT, SHORE = 2048, 864, 500
POSTER = 640, 400


def colour(value):
    return rgb(value) if isinstance(value, str) else value


def blend(a, b, share):
    return mix(colour(a), colour(b), share)


class Painting:
    """Only the box round a shape is touched, so thousands of them are cheap. Shapes are placed relative to `at`."""

    def __init__(self, seed, is_finer=False):
        self.is_finer = is_finer
        self.fine = 4 if is_finer else 2    # A picture has half as many pixels as are painted, which smooths its edges.
        self.paint = np.zeros((HEIGHT * self.fine, WIDTH * self.fine, 3), np.float32)
        self.dice = random.Random(seed)
        self.origin, self.scale = (0, 0), 1

    def any(self, low, high):
        return self.dice.uniform(low, high)

    def at(self, x=0, y=0, scale=1):
        self.origin, self.scale = (x, y), scale
        return self

    def area(self, path, top, bottom=None, alpha=1.0):
        points = self._placed(trace(path))
        self._fill(points, 1, lambda pen, spots: pen.polygon(spots, fill=255), top, bottom, alpha)

    def line(self, path, width, ink, alpha=1.0):
        thick = max(1, round(width * self.scale * self.fine))
        self._fill(self._placed(trace(path)), thick, lambda pen, spots: pen.line(spots, 255, thick, 'curve'), ink, None, alpha)

    def box(self, left, top, right, bottom, upper, lower=None, alpha=1.0):
        self.area([(left, top), (right, top), (right, bottom), (left, bottom)], upper, lower, alpha)

    def oval(self, x, y, rx, ry, top, bottom=None, alpha=1.0):
        self.area(arc(x, y, rx, ry, 0, 360, 20 * self.fine), top, bottom, alpha)

    def doorway(self, x, ground, half, height, top, bottom=None):
        self.area([(x - half, ground), *arc(x, ground - height + half, half, half, -90, 90), (x + half, ground)], top, bottom)

    def both_sides(self, path, lit, shaded):
        """A thing that is the same left and right, from the path of its left half. The light comes from the left."""
        half = trace(path)
        self.area(half + [(-x, y) for x, y in reversed(half)], lit)
        self.area([(-x, y) for x, y in half] + [(0, half[-1][1]), (0, half[0][1])], shaded)

    def glow(self, x, y, rx, ry, ink, alpha=0.6):
        (left, top), (right, bottom) = self._placed([(x - rx, y - ry), (x + rx, y + ry)])
        rows, columns = self._window(left, top, right, bottom)
        down, across = np.ogrid[rows, columns]
        away = ((across - left) / (right - left) * 2 - 1) ** 2 + ((down - top) / (bottom - top) * 2 - 1) ** 2
        self._lay(rows, columns, np.clip(1 - np.sqrt(away), 0, 1) ** 2 * alpha, colour(ink))

    def lamp(self, x, y, radius, ink):
        self.glow(x, y, radius * 6, radius * 6, ink, 0.7)
        self.oval(x, y, radius, radius, blend(ink, WHITE, 0.6))

    def sky(self, *stops):
        heights = np.linspace(0, SHORE * self.fine, len(stops))
        rows = np.arange(HEIGHT * self.fine)
        self.paint[:] = np.stack([np.interp(rows, heights, channel) for channel in zip(*map(colour, stops))], -1)[:, None]

    def haze(self, ink, alpha, height=220):
        """Pushes all that is painted so far into the distance."""
        share = np.clip((np.arange(HEIGHT * self.fine) / self.fine - SHORE + height) / height, 0, 1) ** 1.5 * alpha
        self._lay(slice(None), slice(None), share[:, None], colour(ink))

    def ice(self, far, near):
        """A frozen water from the shore to the lower edge, which mirrors all above it and bears the marks of skates."""
        shore, depth = SHORE * self.fine, (HEIGHT - SHORE) * self.fine
        mirrored = ndimage.uniform_filter(self.paint[shore - depth:shore][::-1], (11 * self.fine, 5 * self.fine // 2, 1))
        down = np.linspace(0, 1, depth, dtype=np.float32)[:, None, None]
        body = np.float32(colour(far)) + (np.float32(colour(near)) - colour(far)) * down
        self.paint[shore:] = body + (mirrored - body) * 0.62 * (1 - down) ** 0.9
        self.at()
        for _ in range(46):
            x, y, start = self.any(0, WIDTH), self.any(SHORE + 50, HEIGHT), self.any(0, 360)
            reach = self.any(0.5, 1.3) * (y - SHORE)
            self.line(arc(x, y, reach, reach / 7, start, start + self.any(70, 190)), 1.5, WHITE, 0.16)

    def save(self, name):
        if self.is_finer:
            # As a PNG it would be three times as heavy.
            self._image().reduce(2).save(ASSETS / f'{name}.fine.jpg', quality=66, optimize=True)
        else:
            path = ASSETS / f'{name}.png'
            path.parent.mkdir(parents=True, exist_ok=True)
            self._image().reduce(2).save(path, optimize=True)

    def save_poster(self, name, middle, size=POSTER):
        """The part round an x, with round corners, for a button or a popup."""
        scale = 2 if self.is_finer else 1
        size = size[0] * scale, size[1] * scale
        box = [edge * self.fine for edge in (middle - 480, 10, middle + 480, 610)]
        corners = Image.new('L', (4 * size[0], 4 * size[1]))
        ImageDraw.Draw(corners).rounded_rectangle((0, 0, *corners.size), 3 * CORNER * scale, 255)
        # The sharper way would make the finer one half as heavy again.
        poster = self._image().resize(size, Image.BOX if self.is_finer else Image.LANCZOS, box)
        poster.putalpha(corners.reduce(4))
        if self.is_finer:
            lean(poster).save(ASSETS / f'{name}.fine.png', optimize=True)
        else:
            poster.save(ASSETS / f'{name}.png', optimize=True)

    def _image(self):
        return Image.fromarray(np.round(np.clip(self.paint, 0, 1) * 255).astype(np.uint8))

    def _placed(self, points):
        return [((self.origin[0] + x * self.scale) * self.fine, (self.origin[1] + y * self.scale) * self.fine) for x, y in points]

    def _window(self, left, top, right, bottom):
        def within(low, high, size):
            return slice(int(np.clip(low, 0, size * self.fine)), int(np.clip(high + 1, 0, size * self.fine)))
        return within(top, bottom, HEIGHT), within(left, right, WIDTH)

    def _fill(self, points, margin, draw, top, bottom, alpha):
        xs, ys = zip(*points)
        rows, columns = self._window(min(xs) - margin, min(ys) - margin, max(xs) + margin, max(ys) + margin)
        mask = Image.new('L', (columns.stop - columns.start, rows.stop - rows.start))
        if 0 in mask.size:
            return
        draw(ImageDraw.Draw(mask), [(x - columns.start, y - rows.start) for x, y in points])
        down = np.clip((np.arange(rows.start, rows.stop) - min(ys)) / (max(ys) - min(ys) + 1), 0, 1)[:, None, None]
        ink = np.array(colour(top)) + (np.array(colour(bottom or top)) - colour(top)) * down
        self._lay(rows, columns, np.asarray(mask, np.float32) * (alpha / 255), ink)

    def _lay(self, rows, columns, cover, ink):
        under = self.paint[rows, columns]
        under += (np.float32(ink) - under) * np.float32(cover)[..., None]


def painted(place, seed):
    """What a function paints, and the same with twice the pixels for large screens."""
    for is_finer in (False, True):
        painting = Painting(seed, is_finer)
        place(painting)
        yield painting


def arc(x, y, rx, ry, start, end, steps=40):
    """Points along an ellipse, in degrees clockwise from its top."""
    return [(x + rx * math.sin(turn), y - ry * math.cos(turn)) for turn in np.radians(np.linspace(start, end, steps))]


def stars(p, count, lowest):
    p.at()
    for _ in range(count):
        x, y, size = p.any(0, WIDTH), p.any(0, lowest), p.any(0.6, 1.8)
        p.oval(x, y, size, size, WHITE, alpha=p.any(0.3, 1) * (1 - y / lowest) ** 0.5)
    for _ in range(count // 25):
        p.at(p.any(0, WIDTH), p.any(0, lowest * 0.7), p.any(0.5, 1.1))
        p.area('0 -12, 1 -1 12 0, 1 1 0 12, -1 1 -12 0, -1 -1 0 -12', WHITE)


def cloud(p, x, y, size, lit, shaded):
    p.at(x, y, size)
    puffs = [(across, (30 - abs(across) * 0.2) * p.any(0.85, 1.4)) for across in range(-90, 91, 30)]
    outline = [(across, -max([0] + [math.sqrt(max(0, r * r - (across - c) ** 2)) + r * 0.4 * (abs(across - c) < r)
                                    for c, r in puffs if abs(across - c) < r * 0.98])) for across in range(-110, 111)]
    p.area(outline, lit, shaded)
    p.oval(0, 0, 135, 7, shaded)


def mountain(p, x, height, lit, shaded, snow=None, spread=1.15):
    """A peak with a ragged ridge between its two faces; snow is a pair of colours like the rock's."""
    def flank(slope, rough):
        return [(slope * down + p.any(-rough, rough) * min(1, down * 5), down - 1) for down in np.linspace(0, 1, 9)]

    p.at(x, SHORE, height)
    left, ridge, right = flank(-spread, 0.05), flank(0.12, 0.1), flank(spread, 0.05)
    p.area(left + right[::-1], lit)
    p.area(ridge + right[::-1], shaded)
    if snow:
        for edge, ink in ((left, snow[0]), (right, snow[1])):
            hem = [(edge[3][0] + (ridge[4][0] - edge[3][0]) * step / 6, -0.62 + 0.11 * (step % 2) + p.any(-0.04, 0.04))
                   for step in range(1, 6)]
            p.area(edge[:4] + hem + ridge[4::-1], ink)


def hills(p, ground, swell, top, bottom):
    """A rolling band down to the shore; gives the height of its crest at any x."""
    first, second = p.any(0, 6), p.any(0, 6)

    def crest(x):
        return ground - swell * (math.sin(x / 210 + first) + 0.5 * math.sin(x / 97 + second))
    p.at().area([(x, crest(x)) for x in range(0, WIDTH + 9, 8)] + [(WIDTH, SHORE), (0, SHORE)], top, bottom)
    return crest


def pine(p, x, ground, height, green, snow=None):
    p.at(x, ground, height / 100)
    p.box(-3, -16, 3, 2, blend(green, '#2A1630', 0.6))
    for foot, half, rise in ((-10, 30, 42), (-34, 24, 38), (-56, 17, 44)):
        p.both_sides(f'0 {foot - rise}, {-half * 0.4} {foot - rise * 0.35} {-half} {foot}, {-half / 2} {foot + 5} 0 {foot + 3}',
                     green, blend(green, '#0B1330', 0.28))
        if snow:
            p.area(f'0 {foot - rise * 0.55}, {-half * 0.5} {foot - rise * 0.3}, {-half * 0.95} {foot - 1}, '
                   f'{-half * 0.45} {foot - 6}, {-half * 0.2} {foot - 4}, {half * 0.1} {foot - 11}, {half * 0.4} {foot - 12}',
                   snow)


def forest(p, crest, count, height, green, snow=None):
    for _ in range(count):
        x = p.any(0, WIDTH)
        pine(p, x, min(SHORE, crest(x) + p.any(2, 22)), height * p.any(0.7, 1.3), green, snow)


def banks(p, lit, shaded):
    """Snow along the far shore, and drifts in the two near corners."""
    edge = [(x, SHORE + 7 + 5 * math.sin(x / 60) + 4 * math.sin(x / 23)) for x in range(0, WIDTH + 9, 8)]
    p.at().area(edge + [(WIDTH, SHORE - 3), (0, SHORE - 3)], lit, shaded)
    p.area('0 700, 190 690 330 770, 520 780 720 864, 0 864', lit, shaded)
    p.area('2048 690, 1860 690 1720 772, 1520 786 1340 864, 2048 864', lit, shaded)


def flakes(p, count, ink):
    p.at()
    for _ in range(count):
        size = p.any(1, 3.2)
        p.oval(p.any(0, WIDTH), p.any(0, HEIGHT), size, size, ink, alpha=p.any(0.3, 0.8))
