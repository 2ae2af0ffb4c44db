namespace ZazovaZido;

/// <summary>Keeps the player's club. So far that is only what he has been taught, and it lasts until the program ends.</summary>
public sealed class FranchiseTeamManager
{
    public static FranchiseTeamManager Instance => World.Shared<FranchiseTeamManager>();

    public TutorialProgressData Tutorials { get; } = new();
}
