namespace ZazovaZido;

public partial class Player
{
    const float FrozenUpdateRate = 0.00001f, UsualUpdateRate = 60;

    ObjectHighlighter? highlight;

    /// <summary>The recipe of his look, whose parts a character on a bench takes over.</summary>
    public CharacterDefinition characterDefinition { get; set; } = new();

    public List<SpringBones> SpringBones { get; private set; } = [];
    public MeshRenderer? HighlightRenderer => highlight?.Owner.Get<MeshRenderer>();
    public bool IsVisible => playerEnabler.Enabled;

    /// <summary>A frozen player holds his pose and his place.</summary>
    public bool Frozen
    {
        get;
        set
        {
            field = value;
            stateManager.SetSpeedMultiplier(value ? 0 : 1);
            Motion.SetSpeedMultiplier(value ? 0 : 1);
            foreach (var chain in SpringBones) chain.UpdateRate = value ? FrozenUpdateRate : UsualUpdateRate;
        }
    }

    /// <summary>Keeps what swings on him from whipping after a warp.</summary>
    public void SettleSpringBones() => SpringBoneHelpers.SettleSpringBones(this, SpringBones);

    public void HighlightPlayer(bool active, bool onlyHuman) => HighlightPlayer(active, Color.White, onlyHuman);

    public void HighlightPlayer(bool active, Color tint, bool onlyHuman)
    {
        if (highlight is null || onlyHuman && !(HasTeam && team.humanControl)) return;
        highlight.Owner.SetActive(active);
        highlight.tint = tint;
    }

    /// <summary>
    /// Off, he is drawn even while the camera looks elsewhere. Celebrations leave it on: his box follows his bones, so that
    /// he never vanishes wrongly, and whom nobody sees would double the triangles of a goal.
    /// </summary>
    public void SetMeshCulling(bool enabled)
    {
        foreach (var skin in Owner.AllBelow<SkinnedMeshRenderer>(includeInactive: true)) skin.IsCulled = enabled;
    }

    public void SetVisible(bool visible)
    {
        playerEnabler.Enabled = visible;
        if (!visible || !HasTeam) return;
        var side = team.PermanentTeamObjects;
        side.regularBench?.VacateBench(this);
        side.sinBinBench?.VacateBench(this);
        recorder.SetRecordMode(Mode.Record, 0, 0);
        recorder.ResetRecording();
    }
}
