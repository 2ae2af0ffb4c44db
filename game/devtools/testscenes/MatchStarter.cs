namespace ZazovaZido;

/// <summary>Starts a match between two computer teams as soon as its scene stands.</summary>
public sealed class MatchStarter : Component
{
    public required TestLoader Loader;

    protected override void Started() => Loader.Play(new() { AwayTeam = 1 });
}
