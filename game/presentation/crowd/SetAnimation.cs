namespace ZazovaZido;

/// <summary>Starts any clip of an instanced character at any frame, so that his copies don't move in step.</summary>
public sealed class SetAnimation : Component
{
    protected override void Started()
    {
        if (Owner.Get<InstancedAnimation>() is not { } animation) return;
        if (!animation.IsSetUp) animation.Setup();
        var clips = animation.Clips.All.Keys;
        animation.Pause();
        animation.Play(clips.ElementAt(Rng.Cosmetic.Range(0, animation.Clips.All.Count)), Rng.Cosmetic.Value);
    }
}
