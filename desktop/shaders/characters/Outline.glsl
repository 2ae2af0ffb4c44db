// A dark line that is about as many pixels wide at every distance of play. Farther away it gets thinner with the character, who
// would else be nothing but line.
const float Farthest = 22.0;

#ifdef VERTEX
void main()
{
    vec3 point = inPosition, normal = inNormal;
    ToWorld(point, normal);
    float width = 0.003 + min(ApparentDistance(point), Farthest) * 0.00125;

    // Pushed back as well, so that it shows round the character and not in every fold.
    Project(point + normal * width + normalize(point - Eye) * 0.06);
}
#else
void main() { Finish(vec3(0.04, 0.06, 0.16), 1.0); }
#endif
