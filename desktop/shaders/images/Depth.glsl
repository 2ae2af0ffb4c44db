// For the shadow map.
#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
}
#else
void main() { outColor = vec4(1.0); }
#endif
