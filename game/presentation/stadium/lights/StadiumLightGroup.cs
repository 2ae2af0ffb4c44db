namespace ZazovaZido;

/// <summary>Lights that are switched together. It starts on, and fills its containers with its templates in turn.</summary>
public sealed class StadiumLightGroup : Component
{
    public required QualityFieldStadiumLightSequence StadiumLightSequence;
    public bool ActiveDuringIntro, ActiveDuringMatch, ActiveDuringGoal;

    List<StadiumLightContainer> containers = [];

    public void Setup(Match match)
    {
        foreach (var container in containers) container.Setup(match);
    }

    public void UpdateGroup()
    {
        foreach (var container in containers) container.UpdateLightContainer();
    }

    public void DisableLightsOfType(Type type)
    {
        foreach (var container in containers) container.DisableLightOfType(type);
    }

    public void SetLightColors(Color color)
    {
        foreach (var container in containers) container.SetLightColor(color);
    }

    protected override void Created()
    {
        containers = Owner.AllBelow<StadiumLightContainer>(includeInactive: true);
        if (StadiumLightSequence.GetValue() is not { Length: > 0 } templates)
            throw new ContentException($"{this} has no light templates for this quality class.");
        foreach (var (index, container) in containers.Index()) container.InstantiateLight(templates[index % templates.Length]);
    }
}
