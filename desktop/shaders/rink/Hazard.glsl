// Slanted stripes of two colours that crawl over the ice. The texture coordinates are metres.
uniform vec4 _Tint = vec4(1.0), _Tint2 = vec4(1.0);
VARYING float stripe;
flat VARYING vec4 ground, paint;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    stripe = (inUv.x + inUv.y) * 0.55 + fract(Time * 0.8);
    ground = _Tint;
    paint = _Tint2;
}
#else
void main()
{
    vec4 color = mix(ground, paint, clamp((abs(fract(stripe) - 0.5) - 0.27) * 24.0, 0.0, 1.0));
    Finish(color.rgb, color.a);
}
#endif
