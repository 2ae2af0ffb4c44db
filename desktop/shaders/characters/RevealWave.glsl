// The glow that a rising wave leaves on a character: white at its height, and fading through the tint below it.
uniform float _WaveValue;
uniform vec4 _Tint = vec4(1.0);
VARYING float below;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    gl_Position.z -= 0.0005 * gl_Position.w;
    below = _WaveValue - point.y;
}
#else
void main()
{
    float glow = below < 0.0 ? 0.0 : max(1.0 - below / 0.6, 0.0), crest = smoothstep(0.8, 0.92, glow);
    outColor = vec4(_Tint.rgb + crest, glow * glow);
}
#endif
