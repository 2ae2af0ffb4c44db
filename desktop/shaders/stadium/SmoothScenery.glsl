// Scenery in plain colours, which spares a software renderer the reading of a white picture.
#define SMOOTH
#include Scenery
