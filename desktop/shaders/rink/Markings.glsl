// Lines that multiply the ice, round and smooth at any distance. Each is a piece of a circle: uv leads from the circle's middle, and
// the normal holds its radius and half the line's width.
VARYING vec2 fromMiddle;
flat VARYING vec2 radiusAndHalf;
VARYING vec3 color;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    fromMiddle = inUv;
    radiusAndHalf = inNormal.xy;
    color = inColor.rgb;
}
#else
void main()
{
    float away = length(fromMiddle);
    vec2 outwards = fromMiddle / max(away, 1e-5);
    float pixel = abs(dot(outwards, dFdx(fromMiddle))) + abs(dot(outwards, dFdy(fromMiddle)));
    float paint = Coverage(away - radiusAndHalf.x, radiusAndHalf.y, max(pixel * 1.1, 0.012));
    outColor = vec4(mix(vec3(1.0), color, 0.92 * paint), 1.0);
}
#endif
