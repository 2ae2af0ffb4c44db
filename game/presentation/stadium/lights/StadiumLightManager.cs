namespace ZazovaZido;

/// <summary>The light show: switches the groups below it by the phase of the match, and drives those that are on.</summary>
public sealed class StadiumLightManager : Component
{
    List<StadiumLightGroup> groups = [];

    public void Setup(Match match)
    {
        foreach (var group in groups) group.Setup(match);
    }

    public void PlayIntroLights()
    {
        foreach (var group in groups)
            if (group.ActiveDuringIntro) group.Owner.SetActive(true);
    }

    public void PlayGoalLights()
    {
        foreach (var group in groups)
            if (group.ActiveDuringGoal) group.Owner.SetActive(true);
    }

    /// <summary>During play nothing shines into the crowd, and the flares are white.</summary>
    public void PlayMatchLights()
    {
        foreach (var group in groups)
        {
            if (!group.ActiveDuringMatch) continue;
            group.Owner.SetActive(true);
            group.DisableLightsOfType(typeof(StadiumLightBeam));
            group.SetLightColors(Color.White);
        }
    }

    public void StopLights()
    {
        foreach (var group in groups) group.Owner.SetActive(false);
    }

    protected override void Created() => groups = Owner.AllBelow<StadiumLightGroup>(includeInactive: true);

    protected override void Step()
    {
        foreach (var group in groups)
            if (group.Owner.ActiveSelf) group.UpdateGroup();
    }
}
