"""Pictures that are put together from several drawings."""
import io

import numpy as np
from PIL import Image

from drawing import pixels
from surfaces import write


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
