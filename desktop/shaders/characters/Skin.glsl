// Faces and props.
#include Glossy
uniform sampler2D _MainTex;

#ifndef VERTEX
void main()
{
    // The stadium's light is blue, and would leave the shaded side of a face grey.
    const vec3 Warmth = vec3(1.12, 1.03, 0.97);
    Finish(Glossy(texture(_MainTex, uv).rgb * Warmth), _MainColor.a);
}
#endif
