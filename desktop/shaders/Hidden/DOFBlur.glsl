// A soft copy of the source at half its size. Alpha says how blurred a place is: what is sharp hardly counts, or it would
// spread a halo over the background.
#include Focus
uniform sampler2D Source;
uniform float _IsFirst = 0.0;

#ifdef VERTEX
void main() { Project(inPosition); }
#else
void main()
{
    vec4 sum = vec4(0.0);
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec2 at = (gl_FragCoord.xy + vec2(x, y)) * PixelStep;
            vec4 color = texture(Source, at);
            float blurred = _IsFirst > 0.0 ? 1.0 - Shares(at).r : color.a;
            sum += vec4(color.rgb, 1.0) * max(blurred, 0.01) * float((2 - abs(x)) * (2 - abs(y)));
        }
    outColor = vec4(sum.rgb / sum.a, sum.a / 16.0);
}
#endif
