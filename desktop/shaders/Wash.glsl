// A flood of coloured light that multiplies the ice.
uniform vec4 _Tint = vec4(1.0);
uniform float _Alpha = 1.0;
flat VARYING vec3 color;

#ifdef VERTEX
void main()
{
    Project(inPosition + vec3(0.0, 0.006, 0.0));
    color = mix(vec3(1.0), _Tint.rgb, _Alpha);
}
#else
void main() { outColor = vec4(color, 1.0); }
#endif
