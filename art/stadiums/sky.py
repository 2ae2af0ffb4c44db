"""A panorama that is painted from the back to the front. Headings and heights are in degrees."""
import itertools

import numpy as np
from scipy import ndimage

from noise import blend, clouds, step
from palette import rgb
from sheets import save_picture

COLUMNS, ROWS = 3072, 640
LOWEST, CROWDING = -6, 1.7      # rows crowd towards the horizon, where cameras look
FINENESS = 4


def height_at(v):
    return LOWEST + (90 - LOWEST) * (1 - v) ** CROWDING


class Sky:
    def __init__(self, seed, *stops):
        """Stops are (height, colour) from the horizon up."""
        self.dice = np.random.default_rng(seed)
        self.heading, self.height = np.meshgrid((np.arange(COLUMNS) + 0.5) * 360 / COLUMNS,
                                                height_at((np.arange(ROWS) + 0.5) / ROWS))
        heights, colours = zip(*((height, rgb(code)) for height, code in stops))
        column = np.column_stack([np.interp(self.height[:, 0], heights, channel) for channel in zip(*colours)])
        self.paint = ndimage.gaussian_filter1d(column, 10, axis=0)[:, None].repeat(COLUMNS, axis=1)

    def cover(self, colour, share):
        self.paint = blend(self.paint, rgb(colour) if isinstance(colour, str) else colour, share)

    def away_from(self, heading, height):
        own, other = np.radians(self.height), np.radians(height)
        cosine = np.sin(own) * np.sin(other) + np.cos(own) * np.cos(other) * np.cos(np.radians(self.heading - heading))
        return np.degrees(np.arccos(cosine.clip(-1, 1)))

    def wave(self, degrees):
        """One random number for each heading, changing over about so many degrees."""
        return clouds(self.dice, (COLUMNS,), degrees * COLUMNS / 360)

    def orb(self, heading, height, radius, colour, halo, reach):
        away = self.away_from(heading, height)
        self.cover(halo, np.exp(-away / reach) * 0.9)
        self.cover(colour, 1 - step(radius - 0.1, radius + 0.1, away))

    def moon(self, heading, height, radius):
        self.orb(heading, height, radius, '#FFF6DC', '#8C8CE0', radius * 2.2)
        for across, up, size in ((-0.35, 0.3, 0.24), (0.3, -0.1, 0.32), (-0.2, -0.5, 0.15), (0.3, 0.55, 0.12)):
            away = self.away_from(heading + across * radius, height + up * radius)
            self.cover('#E2D8C8', 1 - step(size * radius - 0.1, size * radius + 0.1, away))

    def stars(self, share):
        points = (self.dice.uniform(size=self.height.shape) < share * np.cos(np.radians(self.height)) ** 2) * 1.0
        points *= self.dice.uniform(0.3, 1, points.shape) ** 2 * step(4, 22, self.height)
        self.cover('#FFFFFF', (ndimage.gaussian_filter(points, 0.65) * 3.4).clip(0, 1))

    def cumulus(self, count, heights, size, lit, shade):
        """Heaps of round puffs on flat undersides."""
        for heading in (np.arange(count) + self.dice.uniform(0, 0.8, count)) * 360 / count:
            base = self.dice.uniform(*heights)
            width = size * self.dice.uniform(0.6, 1.3) * (0.6 + base / 30)
            columns = np.abs((self.heading[0] - heading + 180) % 360 - 180) < width * 2
            across = ((self.heading[:, columns] - heading + 180) % 360 - 180) * np.cos(np.radians(base)) / width
            up, paint = (self.height[:, columns] - base) / width, self.paint[:, columns]
            for place in self.dice.permutation(np.linspace(-1, 1, 11)):
                radius = (0.36 - 0.24 * abs(place)) * self.dice.uniform(0.7, 1.25)
                away = np.hypot((across - place * 0.9) / 1.25, up - radius * self.dice.uniform(0.2, 0.9))
                inside = (1 - step(radius - 0.012, radius + 0.012, away)) * step(-0.01, 0.03, up)
                paint = blend(paint, blend(np.array(rgb(shade)), rgb(lit),
                                           step(-0.05, 0.3, up + (away / radius - 0.7) * 0.1)), inside)
            self.paint[:, columns] = paint

    def aurora(self, height, foot, crown):
        hem = height + 4 * self.wave(12) + 1.2 * self.wave(4)
        above, rays = self.height - hem, 0.75 + 0.13 * self.wave(0.35) + 0.2 * self.wave(7)
        strength = step(-1.5, 1, above) * np.exp(-above.clip(0) / (11 * rays.clip(0.2))) * rays * step(85, 60,
                                                                                                       self.height)
        self.paint = self.paint + blend(np.array(rgb(foot)), rgb(crown),
                                        step(1, 16, above)) * strength.clip(0)[..., None] * 0.8

    def finely(self, columns, draw):
        """Paints at many points of each pixel, or slopes would get stairs. `draw` gives a colour and its share."""
        painted, finest = 0, (np.arange(FINENESS) + 0.5) / FINENESS
        for right, down in itertools.product(finest, finest):
            heading = (np.arange(COLUMNS)[columns] + right) * 360 / COLUMNS
            height = height_at((np.arange(ROWS)[:, None] + down) / ROWS)
            painted = painted + blend(self.paint[:, columns], *draw(heading, height))
        self.paint[:, columns] = painted / FINENESS ** 2

    def at(self, heading, wave):
        return np.interp(heading, self.heading[0], wave, period=360)

    def mountains(self, count, tallest, lit, shade, haze, snow=None):
        """Peaks with a sunny and a shady flank; `snow` is the same pair of colours for their caps."""
        for middle in self.dice.permutation((np.arange(count) + self.dice.uniform(0, 0.9, count)) * 360 / count):
            top, slope = tallest * self.dice.uniform(0.5, 1), self.dice.uniform(0.5, 0.85)
            crags = 0.25 * self.wave(0.9) + 0.07 * self.wave(0.2)
            bends = 0.25 + 0.16 * clouds(self.dice, (ROWS,), 7)[:, None]
            tongues = top * (0.58 + 0.055 * self.wave(0.45)) if snow else None

            def draw(heading, height):
                across = (heading - middle + 180) % 360 - 180
                outline = top - np.abs(across) * slope + self.at(heading, crags)
                shady = step(-0.1, 0.1, across - (top - height) * bends)
                colour = blend(np.array(rgb(lit)), rgb(shade), shady)
                if snow:
                    cap = blend(np.array(rgb(snow[0])), rgb(snow[1]), shady)
                    colour = blend(colour, cap, step(-0.08, 0.08, height - self.at(heading, tongues)))
                colour = blend(colour, rgb(haze), step(tallest * 0.6, -1, height) * 0.9)
                return colour, step(-0.06, 0.06, outline - height)

            self.finely(np.abs((self.heading[0] - middle + 180) % 360 - 180) < (top - LOWEST) / slope, draw)

    def forest(self, height, colour, haze):
        jitter, lie = self.wave(0.8), self.wave(9)

        def draw(heading, up):
            tips = np.abs((heading * 1.3 + 0.5 * self.at(heading, jitter)) % 1 - 0.5) * -1.8
            outline = height * (1 + 0.3 * self.at(heading, lie)) + tips
            return blend(np.array(rgb(colour)), rgb(haze), step(height, -1, up)), step(-0.06, 0.06, outline - up)

        self.finely(slice(None), draw)

    def skyline(self, tallest, colour, haze, window):
        block = np.cumsum(self.dice.uniform(size=COLUMNS) < 0.035)
        inside = self.height < (tallest * self.dice.uniform(0.25, 1, block.max() + 1) ** 1.5)[block]
        self.cover(blend(np.array(rgb(colour)), rgb(haze), step(tallest * 0.7, -2, self.height)), inside * 1.0)
        lights = (self.dice.uniform(size=(ROWS // 4, COLUMNS // 4)) < 0.2).repeat(4, axis=0).repeat(4, axis=1)
        row, column = np.indices(lights.shape)
        self.cover(window, (lights & (row % 4 < 2) & (column % 4 < 2) & np.roll(inside, 4, axis=0)) * 0.7)

    def save(self, site):
        """The picture, and the dome that shows it."""
        save_picture(f'{site.folder}/sky', self.paint)
        dome = site.model['Sky', 'Sky']

        def corner(u, v, degrees):
            heading, height = np.radians((u * 360, degrees))
            way = np.array((np.sin(heading) * np.cos(height), np.sin(height), np.cos(heading) * np.cos(height)))
            return dome.corner(way * 200, (u, v))

        rows = [*((v, height_at(v)) for v in np.linspace(0.002, 0.998, 11)), (0.998, -30)]
        dome.join([[corner(u, *row) for u in np.linspace(0, 1, 33)] for row in rows])
