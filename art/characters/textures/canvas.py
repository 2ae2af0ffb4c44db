"""Painting by arithmetic: a shape is a true/false array over a patch's x and y."""
import numpy as np
from PIL import Image, ImageDraw


class Canvas:
    """A texture, painted `fine` times too large so that edges come out smooth."""

    def __init__(self, size, ground, fine=3):
        self.size, self.fine = size, fine
        self.pixels = np.full((size * fine, size * fine, 3), ground, 'float32')

    def area(self, patch, ground=None):
        left, top, right, bottom = (edge * self.fine for edge in patch.pixels)
        rows, columns = (np.mgrid[top:bottom, left:right].astype('float32') + 0.5) / self.fine
        area = Area(self.pixels[top:bottom, left:right], *patch.axes(columns, rows))
        if ground is not None:
            area.pixels[:] = ground
        return area

    def image(self):
        return Image.fromarray(np.round(np.clip(self.pixels, 0, 1) * 255).astype('uint8')).reduce(self.fine)


class Area:
    def __init__(self, pixels, x, y):
        self.pixels, self.x, self.y = pixels, x, y

    def fill(self, shape, colour):
        """The shape may also hold shares from 0 to 1."""
        where = shape > 0.002
        self.pixels[where] += (np.asarray(colour) - self.pixels[where]) * shape[where][:, None]

    def stripes(self, value, start, *bands):
        """Bands of (width, colour), one after the other as `value` rises from `start`."""
        for width, colour in bands:
            self.fill((value >= start) & (value < start + width), colour)
            start += width

    def shade(self, amount):
        """Darkens a kit or pad picture, whose blue channel is its brightness."""
        self.pixels[..., 2] *= 1 - amount

    def oval(self, x, y, width, height=None):
        return ((self.x - x) / width) ** 2 + ((self.y - y) / (height or width)) ** 2 < 1

    def polygon(self, corners):
        x0, y0 = self.x[0, 0], self.y[0, 0]
        dx, dy = self.x[0, 1] - x0, self.y[1, 0] - y0
        image = Image.new('1', self.x.shape[::-1])
        ImageDraw.Draw(image).polygon([((x - x0) / dx, (y - y0) / dy) for x, y in corners], fill=1)
        return np.array(image)


def between(value, low, high):
    return (value > low) & (value < high)
