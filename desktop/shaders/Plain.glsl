// The vertex colour times the tint, for what has its light painted on.
uniform vec4 _Tint = vec4(1.0);
uniform float _Glow = 1.0;
VARYING vec4 color;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    color = inColor * _Tint * vec4(_Glow > 1.0 ? vec3(_Glow) : HouseLight(), 1.0);
}
#else
void main() { Finish(color.rgb, color.a); }
#endif
