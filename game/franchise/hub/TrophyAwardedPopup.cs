namespace ZazovaZido;

/// <summary>Hands the club the trophy that its season has won.</summary>
public sealed class TrophyAwardedPopup : Component
{
    public required SceneObject TrophyParent;

    /// <summary>By tier.</summary>
    public required Template[] Trophies, PromotionTrophies;
    public Text? Message;

    SceneObject? _trophy;

    /// <summary>Says whether there is one to show.</summary>
    public bool SetTrophy(UserStats.LeagueChampionship trophy)
    {
        bool isTitle = trophy.Type == UserStats.TrophyType.Champions;
        var templates = isTitle ? Trophies : PromotionTrophies;
        if (trophy.Tier < 0 || templates is [] || !Enum.IsDefined(trophy.Type)) return false;

        Message?.Value = Localisation.Get(isTitle ? "TrophyRoom/Award_Champions" : "TrophyRoom/Award_Promotion");
        _trophy?.DestroyNow();
        _trophy = templates[Math.Min(trophy.Tier, templates.Length - 1)].Copy(TrophyParent);
        return true;
    }

    protected override void WhenDisabled()
    {
        _trophy?.Destroy();
        _trophy = null;
    }
}
