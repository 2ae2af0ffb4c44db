// Gloves, skates, pads and sticks in a team's two colours.
#define TEAM_COLOURS
#include Glossy
uniform sampler2D _MainTex;
uniform vec4 _ColorSwapG = vec4(1.0), _ColorSwapR = vec4(1.0);

#ifndef VERTEX
void main()
{
    Finish(Glossy(Recolour(texture(_MainTex, uv).rgb, _ColorSwapG.rgb, _ColorSwapR.rgb)), _MainColor.a);
}
#endif
