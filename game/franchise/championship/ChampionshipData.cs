using ZazovaZido;

namespace Championship;

/// <summary>The definition of a championship, which makes it and decides what kind its fixtures are.</summary>
public abstract class ChampionshipData
{
    public string SaveFileName = "";

    /// <summary>A term.</summary>
    public string DisplayName = "";
    public string InternalName = "";

    public abstract ChampionshipBase CreateChampionship();
    public virtual Fixture CreateFixture() => new(this);
    public virtual FixtureResultTeam CreateFixtureResultTeam() => new();
    public virtual int GetNumberOfEligibleTeams() => 0;
    public virtual int GetEligibleTeamId(int index) => ChampConstants.kTeamIdRandom;
    public virtual ITeamData? GetEligibleTeamById(int teamId) => null;
    public virtual string GetDisplayName() => Localisation.Find(DisplayName) is { Length: > 0 } name ? name : DisplayName;
    public virtual string GetInternalName() => InternalName;
}
