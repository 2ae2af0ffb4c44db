/*
 * Decides whether two colliders may touch: bit b of matrix[a] must be set for their layers, and
 * the two must not be in each other's Ignored lists.
 */
namespace Blueline.Engine;

/// <summary>The layer matrix and the pairs that ignore each other.</summary>
sealed class CollisionRules
{
    readonly int[] matrix = new int[32];

    public bool LayersCollide(int a, int b) => (matrix[a] >> b & 1) != 0;
    public bool IsIgnored(Collider a, Collider b) => a.Ignored.Count > 0 && b.Ignored.Count > 0 && a.Ignored.Contains(b);
    public bool Collide(Collider a, Collider b) => LayersCollide(a.Owner.Layer, b.Owner.Layer) && !IsIgnored(a, b);

    public void SetLayers(int a, int b, bool collide)
    {
        // Both rows are written, so the order of the layers doesn't matter.
        matrix[a] = collide ? matrix[a] | 1 << b : matrix[a] & ~(1 << b);
        matrix[b] = collide ? matrix[b] | 1 << a : matrix[b] & ~(1 << a);
    }

    public void SetIgnored(Collider a, Collider b, bool ignore)
    {
        // Removing first keeps a pair that is set twice from being listed twice.
        a.Ignored.Remove(b);
        b.Ignored.Remove(a);
        if (!ignore) return;
        a.Ignored.Add(b);
        b.Ignored.Add(a);
    }
}
