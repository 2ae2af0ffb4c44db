namespace ZazovaZido;

/// <summary>Keeps swinging bones from whipping across the rink after their player has been moved in one jump.</summary>
public static class SpringBoneHelpers
{
    /// <summary>Holds the bones still for two frames, then lets them swing again over about a second.</summary>
    public static void SettleSpringBones(Component? host, IReadOnlyList<SpringBones> bones)
    {
        if (bones.Count > 0 && host.Exists() && host.Owner.ActiveInHierarchy) host.Run(Settle(bones));
    }

    static IEnumerator<Wait> Settle(IReadOnlyList<SpringBones> bones)
    {
        foreach (var chain in bones.Where(chain => chain.Weight != 0))
        {
            chain.Settle();
            chain.Weight = 0;
        }
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        for (float weight = 0.0000001f; weight < 1; weight += Time.Delta)
        {
            for (int i = 0; i < bones.Count; i++)
                if (bones[i].Exists()) bones[i].Weight = weight;
            yield return Wait.NextFrame;
        }
    }
}
