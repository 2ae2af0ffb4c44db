// A picture that multiplies the ice.
uniform sampler2D _MainTex;
VARYING vec2 uv;

#ifdef VERTEX
void main()
{
    Project(inPosition);
    uv = inUv;
}
#else
void main() { outColor = texture(_MainTex, uv, SharpBias); }
#endif
