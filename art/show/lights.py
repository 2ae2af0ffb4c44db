"""Pictures of light. In a flare red is the amount of its colour and green that of white."""
import numpy as np
from scipy import ndimage

from drawing import Sheet, mix, polar
from palette import SKY, WHITE
from sheets import pixels, save


def flare(name, width, height, coloured, white):
    """From two functions of x and y, which run from -1 to 1."""
    y, x = np.meshgrid(np.linspace(-1, 1, height), np.linspace(-1, 1, width), indexing='ij')
    border = np.clip(1 - np.maximum(abs(x), abs(y)), 0, 0.25) * 4
    save(name, np.dstack((coloured(x, y) * border, white(x, y) * border, np.zeros_like(x))))


def spot(x, y, width, height):
    return np.exp(-np.hypot(x / width, y / height))


def rays(x, y, count):
    return np.abs(np.cos(np.arctan2(y, x) * count / 2)) ** (30 + 400 * np.hypot(x, y)) * spot(x, y, 0.3, 0.3)


def patterns():
    """What beams throw on the ice, one in each channel: a snowflake, a wheel of stars and a ring of blades."""
    s = Sheet(256, across=100, samples=2)
    arm = s.line('50 50, 50 7', 5) | s.line('38 12, 50 24, 62 12', 4) | s.line('41 28, 50 37, 59 28', 4)
    star = s.star(50, 19, 14, 6)
    blade = s.area([polar(50, 50, 15, 0), polar(50, 50, 46, 14), polar(50, 50, 46, 46), polar(50, 50, 15, 30)])
    channels = []
    for piece, middle in ((arm, s.oval(50, 50, 7)), (star, s.star(50, 50, 16, 7)), (blade, s.oval(50, 50, 8))):
        for turn in range(0, 360, 60):
            middle |= piece.turned(turn)
        channels.append(ndimage.gaussian_filter(middle.mask.astype(float), 3)[::2, ::2])
    save('beam_patterns', np.dstack(channels))


def running_lights():
    along, across = np.meshgrid(np.linspace(0, 1, 256, endpoint=False), np.linspace(-1, 1, 32))
    comet = (1 - along) ** 2.5 * np.clip(along * 30, 0, 1)
    glow = np.exp(-(across / 0.16) ** 2) + 0.45 * (1 - abs(across)) ** 2
    save('running_lights', np.dstack((*np.ones((3, *along.shape)), (0.2 + comet) * glow)))


def flash():
    s = Sheet(128, across=100)
    s.fill(s.oval(50, 50, 16), mix(SKY, WHITE, 0.6), alpha=0.7, blur=10)
    s.fill(s.star(50, 50, 46, 4, 4) | s.oval(50, 50, 8), WHITE, blur=1.2)
    save('flash', pixels(s))


flare('flare', 256, 128, lambda x, y: 1.5 * spot(x, y, 0.13, 0.26) + 0.9 * spot(x, y, 0.55, 0.035),
      lambda x, y: 2.2 * spot(x, y, 0.035, 0.07) + 0.5 * spot(x, y, 0.25, 0.02))
flare('sparkle', 128, 128, lambda x, y: 1.3 * rays(x, y, 6), lambda x, y: 1.5 * spot(x, y, 0.05, 0.05))
patterns()
running_lights()
flash()
