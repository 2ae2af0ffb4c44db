"""Random patterns that repeat without a seam."""
import numpy as np
from scipy import ndimage
from scipy.spatial import cKDTree


def clouds(dice, shape, size):
    """Smooth bumps of about that size in pixels, round 0 with a spread of 1."""
    spectrum = ndimage.fourier_gaussian(np.fft.fftn(dice.normal(size=shape)), size)
    values = np.fft.ifftn(spectrum).real
    return (values - values.mean()) / values.std()


def cells(seeds, shape):
    """For each pixel, the number of the nearest seed and the way to its cell's edge."""
    distances, numbers = cKDTree(seeds % shape, boxsize=shape).query(np.indices(shape).reshape(2, -1).T, 2)
    return numbers[:, 0].reshape(shape), ((distances[:, 1] - distances[:, 0]) / 2).reshape(shape)


def step(low, high, values):
    share = np.clip((values - low) / (high - low), 0, 1)
    return share * share * (3 - 2 * share)


def blend(under, over, share):
    return under + (np.array(over) - under) * np.asarray(share)[..., None]
