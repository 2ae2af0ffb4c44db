// The source as it is.
uniform sampler2D Source;

#ifdef VERTEX
void main() { Project(inPosition); }
#else
void main() { outColor = texture(Source, gl_FragCoord.xy * PixelStep); }
#endif
