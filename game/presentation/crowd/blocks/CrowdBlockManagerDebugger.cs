/*
 * Lets the debug panel refill the blocks with its own density, bone quality and variation in place
 * of the quality class's config. A flipped instancing toggle shows only once the crowd is
 * generated again.
 */
using System.ComponentModel;

namespace ZazovaZido;

/// <summary>The debug panel's options for trying other crowds.</summary>
[Category("Crowd")]
public sealed class CrowdBlockManagerDebugger(CrowdBlockManager manager)
{
    bool instancingEnabled = manager.InstancingSupported;

    public CrowdBlockManager CrowdBlockManager => manager;
    public float DebugDensity { get; set; } = 1;
    public int DebugBoneQuality { get; set; } = 2;
    public float DebugCrowdVariation { get; set; }

    /// <summary>A toggle: whatever is written flips it.</summary>
    public bool DebugInstancingEnabled
    {
        get => instancingEnabled;
        set
        {
            // Needs the value from before the flip: turning instancing off forces legacy.
            manager.DebugForceLegacy = instancingEnabled;
            instancingEnabled = !instancingEnabled;
        }
    }

    public void GenerateCrowd() => manager.GenerateCrowd(new(DebugDensity, DebugBoneQuality, DebugCrowdVariation));
}
