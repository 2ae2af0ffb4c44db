// A ring that fills its square: a bright line with a faint wake inside. It is worked out and not read from a picture, so it stays
// sharp when it spreads over the whole rink.
uniform vec4 _Tint = vec4(1.0);
VARYING vec2 place;
VARYING vec4 color;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    place = inUv * 2.0 - 1.0;
    color = inColor * _Tint;
}
#else
void main()
{
    float reach = length(place), pixel = fwidth(reach);
    float line = Coverage(reach - 0.92, 0.04, pixel), wake = Coverage(reach - 0.82, 0.06, pixel);
    Finish(color.rgb, color.a * min(line + 0.35 * wake, 1.0));
}
#endif
