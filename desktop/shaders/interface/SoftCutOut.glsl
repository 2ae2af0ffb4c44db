#define SOFTENED
#include CutOut
