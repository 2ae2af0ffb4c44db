"""Flat shapes and the sheets they are painted on. Drawn large and shrunk, so that edges are smooth; y runs downwards."""
import math
from pathlib import Path

import numpy as np
from PIL import Image, ImageDraw, ImageFont
from scipy import ndimage

from palette import NIGHT, WHITE

ASSETS = Path(__file__).absolute().parents[2] / 'content' / 'assets'
CORNER = 24     # the one corner radius, in pixels of a sprite


def mix(a, b, t):
    return tuple(x + (y - x) * t for x, y in zip(a, b))


def grey(value):
    return value, value, value


def polar(x, y, radius, degrees):
    """The point at an angle clockwise from straight up."""
    return x + radius * math.sin(math.radians(degrees)), y - radius * math.cos(math.radians(degrees))


def trace(path):
    """The points of a path such as '0 0, 10 0, 20 0 20 10': a pair is a corner, two pairs are a curve's pull and end."""
    if not isinstance(path, str):
        return list(path)
    points = []
    for step in path.split(','):
        numbers = np.array(step.split(), float).reshape(-1, 2)
        if len(numbers) == 2:
            start = np.array(points[-1])
            points += [tuple((1 - t) ** 2 * start + 2 * t * (1 - t) * numbers[0] + t * t * numbers[1])
                       for t in np.linspace(0, 1, 20)[1:-1]]
        points.append(tuple(numbers[-1]))
    return points


def lean(image):
    """Every third level of a colour is enough for the eye, and packs far better."""
    return image.point([round(level / 3) * 3 for level in range(256)] * len(image.getbands()))


class Shape:
    """An area of a sheet. Shapes combine with |, & and -."""

    def __init__(self, sheet, mask):
        self.sheet, self.mask = sheet, mask

    def __or__(self, other):
        return Shape(self.sheet, self.mask | other.mask)

    def __and__(self, other):
        return Shape(self.sheet, self.mask & other.mask)

    def __sub__(self, other):
        return Shape(self.sheet, self.mask & ~other.mask)

    def grown(self, by):
        reach = abs(by) * self.sheet.fine
        distance = ndimage.distance_transform_edt
        return Shape(self.sheet, distance(~self.mask) <= reach if by > 0 else distance(np.pad(self.mask, 1))[1:-1, 1:-1] > reach)

    def moved(self, x, y):
        return Shape(self.sheet, ndimage.shift(self.mask, (round(y * self.sheet.fine), round(x * self.sheet.fine)), order=0))

    def turned(self, degrees):
        """Clockwise about the middle of the sheet."""
        return Shape(self.sheet, np.array(Image.fromarray(self.mask).rotate(-degrees)))

    def leaning(self, slant):
        image = Image.fromarray(self.mask)
        shear = 1, slant, -slant * image.height / 2, 0, 1, 0
        return Shape(self.sheet, np.array(image.transform(image.size, Image.AFFINE, shear)))

    def mirrored(self):
        return Shape(self.sheet, self.mask[:, ::-1])

    def doubled(self):
        """Itself and its mirror image."""
        return self | self.mirrored()


class Sheet:
    """A picture of so many pixels, on which one draws in units of which `across` fill its width."""

    def __init__(self, width, height=None, across=None, samples=4):
        self.size, self.samples = (width, height or width), samples
        self.fine = samples * width / (across or width)
        self.paint = np.zeros((self.size[1] * samples, width * samples, 4), np.float32)     # premultiplied
        self.y, self.x = (np.indices(self.paint.shape[:2], np.float32) + 0.5) / self.fine

    def oval(self, x, y, rx, ry=None):
        return Shape(self, ((self.x - x) / rx) ** 2 + ((self.y - y) / (ry or rx)) ** 2 <= 1)

    def ring(self, x, y, outer, inner):
        return self.oval(x, y, outer) - self.oval(x, y, inner)

    def box(self, left, top, right, bottom, radius=0):
        dx = np.maximum(np.maximum(left + radius - self.x, self.x - right + radius), 0)
        dy = np.maximum(np.maximum(top + radius - self.y, self.y - bottom + radius), 0)
        return Shape(self, dx * dx + dy * dy <= radius * radius)

    def area(self, path):
        return self._drawn(lambda pen: pen.polygon(self._points(path), fill=255))

    def line(self, path, width):
        def draw(pen):
            points, radius = self._points(path), width * self.fine / 2
            pen.line(points, fill=255, width=round(2 * radius))
            for x, y in points:
                pen.ellipse((x - radius, y - radius, x + radius, y + radius), fill=255)
        return self._drawn(draw)

    def star(self, x, y, outer, inner, points=5):
        return self.area(polar(x, y, inner if i % 2 else outer, i * 180 / points) for i in range(2 * points))

    def text(self, words, x, baseline, size, anchor='ms'):
        font = ImageFont.truetype(str(ASSETS / 'Fonts' / 'LilitaOne.ttf'), round(size * self.fine))
        return self._drawn(lambda pen: pen.text((x * self.fine, baseline * self.fine), words, 255, font, anchor))

    def fill(self, shape, colour, lower=None, alpha=1.0, blur=0):
        """Paints a shape; with a lower colour it runs into that from its top to its bottom."""
        cover = shape.mask.astype(np.float32)
        if blur:
            cover = ndimage.gaussian_filter(cover, blur * self.fine, mode='constant')
        ink = np.array((*colour, 1), np.float32)
        if lower:
            rows = self.y[shape.mask.any(axis=1), 0]
            down = np.clip((self.y[:, :1, None] - rows[0]) / (rows[-1] - rows[0]), 0, 1)
            ink = ink + (np.array((*lower, 1), np.float32) - ink) * down
        self.paint += (ink - self.paint) * (cover * alpha)[..., None]

    def inked(self, shape, colour, lower=None, outline=3, drop=0):
        """Paints a shape with a dark line around it, which is thicker below by the drop."""
        border = shape.grown(outline)
        self.fill(border | border.moved(0, drop) if drop else border, NIGHT)
        self.fill(shape, colour, lower)

    def sticker(self, shape, colour=WHITE, lower=grey(0.86)):
        self.inked(shape, colour, lower, outline=4, drop=3)

    def save(self, name, finish=lambda image: image):
        image = Image.fromarray(np.round(np.clip(pixels(self), 0, 1) * 255).astype(np.uint8))
        path = ASSETS / f'{name}.png'
        path.parent.mkdir(parents=True, exist_ok=True)
        finish(image).save(path.with_suffix('.new'), 'PNG', optimize=True)
        path.with_suffix('.new').replace(path)

    def _points(self, path):
        return [(x * self.fine, y * self.fine) for x, y in trace(path)]

    def _drawn(self, draw):
        image = Image.new('L', self.paint.shape[1::-1])
        draw(ImageDraw.Draw(image))
        return Shape(self, np.array(image) > 127)


def pixels(sheet):
    """A sheet at its final size, with straight alpha."""
    (width, height), samples = sheet.size, sheet.samples
    small = sheet.paint.reshape(height, samples, width, samples, 4).mean(axis=(1, 3))
    alpha = small[..., 3:]
    # Clear pixels take the colour of the nearest painted one, or filtering would draw a dark seam.
    nearest = ndimage.distance_transform_edt(alpha[..., 0] < 0.002, return_distances=False, return_indices=True)
    return np.dstack(((small[..., :3] / np.maximum(alpha, 1e-6))[tuple(nearest)], alpha))


def sprite(width, height=None, across=None, name=None, samples=4, finer=False):
    """
    Runs the function below on a fresh sheet and saves that under the function's name. What a large screen shows enlarged needs a
    finer version too: the game takes that only there.
    """
    def make(draw):
        file = name or f'Sprites/{draw.__name__}'
        sheet = Sheet(width, height, across, samples)
        draw(sheet)
        sheet.save(file)
        if finer:
            # A painting that does with one sample blurs its edges itself.
            sheet = Sheet(2 * width, height and 2 * height, across or width, samples=3 if samples > 1 else 1)
            draw(sheet)
            sheet.save(f'{file}.fine', lean)
        return draw
    return make
