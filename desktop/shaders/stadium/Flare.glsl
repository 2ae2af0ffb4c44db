// A lamp's glare: the picture's red is the amount of its colour, green that of white.
#include ShowLight
uniform sampler2D _MainTex;
uniform float _Strength = 1.0;
VARYING vec2 uv;
VARYING vec3 color;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv;
    color = LampColour();
}
#else
void main()
{
    vec2 amount = texture(_MainTex, uv).rg * _Strength;
    outColor = vec4(color * amount.r + amount.g, 1.0);
}
#endif
