// A panorama on a dome that goes with the eye and lies behind everything. It dims less than the house does.
uniform sampler2D _MainTex;
VARYING vec2 uv;
flat VARYING vec3 light;

#ifdef VERTEX
void main()
{
    Project(Eye + inPosition);
    gl_Position.z = gl_Position.w * 0.99999;
    uv = inUv;
    light = sqrt(HouseLight());
}
#else
void main() { Finish(textureLod(_MainTex, uv, 0.0).rgb * light, 1.0); }
#endif
