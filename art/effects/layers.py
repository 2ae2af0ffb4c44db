"""Flat pictures that get so large that no number of pixels would do. Each channel of the file holds how far a pixel lies
inside one shape, so that the game can draw the edges sharp at any size. `content/effects/Particles.cs` gives the colours."""
import numpy as np
from PIL import Image
from scipy import ndimage

from drawing import ASSETS, Sheet

SIZE, SAMPLES, MOST = 512, 4, 4

# So many hundredths of the picture to either side of an edge are told apart, and the steps of the drawing are smoothed over so many.
REACH, SMOOTHED = 1.25, 0.12


def depths(shape):
    """From 0 well outside a shape to 1 well inside, on the pixels of the file."""
    inside, outside = (ndimage.distance_transform_edt(mask) for mask in (shape.mask, ~shape.mask))
    depth = ndimage.gaussian_filter((inside - outside) / shape.sheet.fine, SMOOTHED * shape.sheet.fine)
    depth = depth.reshape(SIZE, SAMPLES, SIZE, SAMPLES).mean(axis=(1, 3))
    return np.clip(0.5 + depth / (2 * REACH), 0, 1)


def layered(draw):
    """Saves the shapes that the function gives, the lowest first, under its name."""
    shapes = draw(Sheet(SIZE, across=100, samples=SAMPLES))
    channels = [depths(shape) for shape in shapes] + [np.zeros((SIZE, SIZE))] * (MOST - len(shapes))
    pixels = np.round(np.dstack(channels) * 255).astype(np.uint8)
    Image.fromarray(pixels).save(ASSETS / f'Textures/Effects/{draw.__name__}.png', optimize=True)
    return draw
