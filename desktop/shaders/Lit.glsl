// As Unlit, but a matt surface, lit at the vertices.
#define LIT
#include Unlit
