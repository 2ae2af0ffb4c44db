"""Pictures that are put together from several drawings."""
import io

import numpy as np
from PIL import Image
from scipy import ndimage

from surfaces import write


def pixels(sheet):
    """A sheet at its final size, with straight alpha."""
    (width, height), samples = sheet.size, sheet.samples
    small = sheet.paint.reshape(height, samples, width, samples, 4).mean(axis=(1, 3))
    nearest = ndimage.distance_transform_edt(small[..., 3] < 0.002, return_distances=False, return_indices=True)
    return np.dstack(((small[..., :3] / np.maximum(small[..., 3:], 1e-6))[tuple(nearest)], small[..., 3]))


def grid(sheets, columns):
    cells = [pixels(sheet) for sheet in sheets]
    return np.vstack([np.hstack(cells[i:i + columns]) for i in range(0, len(cells), columns)])


def save_grid(name, sheets, columns):
    save(name, grid(sheets, columns))


def save(name, values):
    save_picture(f'Textures/Stadium/{name}', values)


def save_picture(asset, values, levels=255):
    """Fewer levels make a smaller file."""
    file = io.BytesIO()
    Image.fromarray((np.round(values.clip(0, 1) * levels) * (255 // levels)).astype(np.uint8)).save(file, 'PNG', optimize=True)
    write(f'{asset}.png', file.getvalue())


def everything(sheet):
    return sheet.box(-1, -1, 1e6, 1e6)
