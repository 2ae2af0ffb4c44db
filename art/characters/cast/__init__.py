"""The cast. Each character is a module, in the folder of his rarity, with a `LOOK` and a function `dress(outfit)`."""
from importlib import import_module
from pathlib import Path

# cast/common/racing_driver.py is "RacingDriver".
MODULES = {file.stem.title().replace('_', ''): f'cast.{file.parent.name}.{file.stem}'
           for file in sorted(Path(__file__).parent.glob('*/*.py'))}


def load(name):
    return import_module(MODULES[name])
