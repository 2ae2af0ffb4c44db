"""The noise of a worn video tape, as a loop of pictures. Red is grain, green is snow, blue pulls each line sideways."""
import numpy as np
from PIL import Image
from scipy import ndimage

from drawing import ASSETS

FRAMES, WIDTH, HEIGHT = 6, 256, 180

# Noise doesn't compress; few levels keep the files small.
LEVELS = 16


def smeared(rng, along):
    """Noise of unit size, drawn out along the lines as a tape's head does it."""
    noise = ndimage.gaussian_filter1d(rng.standard_normal((HEIGHT, WIDTH)), along, axis=1, mode='wrap')
    return noise / noise.std()


def frame(rng):
    grain = 0.5 + 0.2 * smeared(rng, 0.8)
    worn_lines = rng.standard_normal((HEIGHT, 1))
    snow = 0.3 + 0.13 * smeared(rng, 4) + 0.07 * smeared(rng, 0.7) + 0.1 * worn_lines
    pull = 0.5 + 0.2 * rng.standard_normal((HEIGHT, 1)) + np.zeros(WIDTH)
    return np.dstack((grain, snow, pull)).clip(0, 1)


def main():
    rng = np.random.default_rng(1)
    for number in range(1, FRAMES + 1):
        levels = np.round(frame(rng) * (LEVELS - 1)) * (255 // (LEVELS - 1))
        Image.fromarray(levels.astype(np.uint8)).save(ASSETS / f'Textures/Effects/tape_{number}.png', optimize=True)


main()
