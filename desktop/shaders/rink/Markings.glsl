// Lines that multiply the ice and are smooth at any distance: u is the way from the line's middle, v its half width.
VARYING vec2 uv;
VARYING vec3 color;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv;
    color = inColor.rgb;
}
#else
void main() { outColor = vec4(mix(vec3(1.0), color, 0.92 * Coverage(uv.x, uv.y, max(fwidth(uv.x) * 1.1, 0.012))), 1.0); }
#endif
