using Nimbar.Identity;

namespace ZazovaZido;

/// <summary>The name and the colours of the user's own club.</summary>
[Serializable]
public sealed class FranchiseTeamInfo
{
    public enum Region { NorthAmerica, Russia, Europe, RestOfWorld }

    const int DefaultNames = 10;

    public string? TeamName, Abbreviation;
    public Region HomeRegion;

    /// <summary>Places in the tables of the <see cref="FranchiseTeamManager"/>.</summary>
    public int KitSelection, PrimaryColourIndex, SecondaryColourIndex = 1;

    static FranchiseTeamManager? Manager => FranchiseTeamManager.Instance;

    /// <summary>Only a club that has no name at all gets one, and not that of another player on this computer.</summary>
    public void SelectRandomTeamName()
    {
        if (TeamName is not null || Abbreviation is not null) return;
        int[] all = [.. Enumerable.Range(0, DefaultNames)];
        int[] free = Array.FindAll(all, each => !TestAccounts.IsGamerNameTaken(NameOf(each)));
        int[] choice = free is [] ? all : free;
        int number = choice[Rng.Range(0, choice.Length)];
        TeamName = NameOf(number);
        Abbreviation = Localisation.Get($"DefaultTeamName/Abbreviation{number:000}");
    }

    static string NameOf(int number) => Localisation.Get($"DefaultTeamName/Name{number:000}");

    public string? GetKitTextureName() => Manager?.GetKitTextureName(KitSelection);
    public string? GetAwayKitTextureName() => Manager?.GetAwayKitTextureName(KitSelection);
    public Color GetPrimaryColour() => Manager?.GetColour(PrimaryColourIndex) ?? Color.Black;
    public Color GetSecondaryColour() => Manager?.GetColour(SecondaryColourIndex) ?? Color.White;

    public KitClash.ColorGroup GetClashGroup(bool home) =>
        home && Manager is { } manager ? manager.GetClashGroup(PrimaryColourIndex) : KitClash.ColorGroup.White;

    /// <summary>Gives a team's kits the club's pattern and colours: the first for home, all others for away.</summary>
    public void Dress(TeamData team)
    {
        foreach (var (place, kit) in team.Kits.Index())
        {
            bool isHome = place == 0;
            bool isPlainWhite = !isHome && string.IsNullOrEmpty(GetAwayKitTextureName());
            kit.TextureIsColourised = true;
            kit.KitTextureName = (isHome || isPlainWhite ? GetKitTextureName() : GetAwayKitTextureName()) ?? "";
            kit.BaseColour = isPlainWhite ? Color.White : GetPrimaryColour();
            kit.SecondColour = isPlainWhite ? GetPrimaryColour() : GetSecondaryColour();
            kit.ClashGroup = GetClashGroup(isHome);
        }
    }
}
