// A soft copy of the source, less a threshold.
uniform sampler2D Source;
uniform float _Threshold = 0.0;

#ifdef VERTEX
void main() { Project(inPosition); }
#else
void main()
{
    vec3 sum = vec3(0.0);
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec3 color = texture(Source, (gl_FragCoord.xy + vec2(x, y) * 1.2) * PixelStep).rgb;
            sum += clamp(color - _Threshold, 0.0, 8.0) * float((2 - abs(x)) * (2 - abs(y)));
        }
    outColor = vec4(sum / 16.0, 1.0);
}
#endif
