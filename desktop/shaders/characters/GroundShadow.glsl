// A mesh pressed flat on the ice along the key light. What is near the ice throws the darkest shadow.
uniform float _Alpha = 1.0;
VARYING float height;

#ifdef VERTEX
void main()
{
    vec3 point = inPosition, normal = inNormal;
    ToWorld(point, normal);
    height = max(point.y, 0.0);

    // Swollen by half a pixel, or the shadow of a stick would fall between the pixels as a row of dots.
    point.xz += normal.xz * (distance(point, Eye) * PixelStep.y * vec2(0.5, 1.0));
    Project(point - ToLight * (point.y / ToLight.y));
}
#else
void main() { outColor = vec4(1.0, 1.0, 1.0, 1.0 - _Alpha / (1.0 + height * 0.7)); }
#endif
