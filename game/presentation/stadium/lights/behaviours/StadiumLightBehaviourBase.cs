namespace ZazovaZido;

/// <summary>Something that a light does. It has no steps of its own, and so rests while its group is switched off.</summary>
public class StadiumLightBehaviourBase : Component
{
    /// <summary>The seconds for which it has been updated.</summary>
    protected float elapsed;

    protected StadiumLightBase Light =>
        field ??= Owner.Above<StadiumLightBase>() ?? throw new ContentException($"{this} belongs to no stadium light.");

    public virtual void UpdateBehaviour() => elapsed += Time.Delta;
}
