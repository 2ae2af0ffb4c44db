// A camera's picture on a wall of small lamps, whose grid shows only from close by.
uniform sampler2D _MainTex;
uniform vec4 _Tint = vec4(1.0);
VARYING vec2 uv;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv;
}
#else
const vec2 Lamps = vec2(160.0, 90.0);

void main()
{
    vec2 lamp = uv * Lamps, pixel = fwidth(lamp), fromGap = fract(lamp + 0.5) - 0.5;
    float gap = max(Coverage(fromGap.x, 0.1, pixel.x), Coverage(fromGap.y, 0.1, pixel.y));
    float grid = 1.0 - gap * clamp(1.0 - 2.0 * max(pixel.x, pixel.y), 0.0, 0.5);
    Finish(texture(_MainTex, uv).rgb * _Tint.rgb * grid, 1.0);
}
#endif
