// A picture with its light painted on, kept sharp at a glancing angle.
uniform sampler2D _MainTex;
uniform vec4 _Tint = vec4(1.0);
VARYING vec2 uv;
VARYING vec3 color;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv;
    color = inColor.rgb * _Tint.rgb * HouseLight();
}
#else
void main() { Finish(texture(_MainTex, uv, SharpBias).rgb * color, 1.0); }
#endif
