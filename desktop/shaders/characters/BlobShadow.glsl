// A soft shadow along v, which lies on the ice however high its object is. Floodlights don't turn with a skater, so with
// "_KeepsHeading" only the object's place counts.
uniform float _KeepsHeading = 0.0, _Alpha = 0.3;
VARYING vec2 uv;

#ifdef VERTEX
void main()
{
    vec3 point = _KeepsHeading > 0.0 ? Model[3].xyz + inPosition : (Model * vec4(inPosition, 1.0)).xyz;
    Project(vec3(point.x, 0.008, point.z));
    uv = inUv;
}
#else
void main()
{
    float across = uv.x * 2.0 - 1.0, width = 0.45 + 2.2 * uv.y * (1.0 - uv.y);
    float body = 1.0 - smoothstep(0.35, 1.0, abs(across) / width);
    Finish(vec3(0.12, 0.16, 0.36), _Alpha * body * min(uv.y * 30.0, 1.0) * (1.0 - uv.y * uv.y));
}
#endif
