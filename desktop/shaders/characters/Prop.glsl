// What abilities put on the rink: a picture times the vertex colour, whose alpha is the gloss.
// The second number of "_ReflectOption" is how much of its mirror image shows.
#include Glossy
uniform sampler2D _MainTex;
uniform vec4 _ReflectOption = vec4(1.0);

#ifndef VERTEX
void main()
{
    // Against the stadium's blue light, which would turn gold to brass.
    const vec3 Warmth = vec3(1.16, 1.08, 1.0);
    vec3 color = Glossy(texture(_MainTex, uv).rgb * Warmth);
#ifdef MIRRORED
    color = mix(NoReflection, color, max(_ReflectOption.y, 0.0));
#endif
    // The ice is so bright that a prop at half its alpha would have no colour left.
    Finish(color, sqrt(max(_MainColor.a, 0.0)));
}
#endif
