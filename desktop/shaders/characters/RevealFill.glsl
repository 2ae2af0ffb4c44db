// Marks, without colour, what of a character lies above a height.
uniform float _FillValue;
VARYING float above;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    above = point.y - _FillValue;
}
#else
void main()
{
    if (above < 0.0) discard;
    outColor = vec4(0.0);
}
#endif
