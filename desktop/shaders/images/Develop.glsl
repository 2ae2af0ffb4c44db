// The high class's last pass: the picture and its bloom, brought into the screen's range.
uniform sampler2D Source, Bloom;

#ifdef VERTEX
void main() { Project(inPosition); }
#else
void main()
{
    vec2 at = gl_FragCoord.xy * PixelStep;
    Finish(texture(Source, at).rgb + texture(Bloom, at).rgb * 0.3, 1.0);
}
#endif
