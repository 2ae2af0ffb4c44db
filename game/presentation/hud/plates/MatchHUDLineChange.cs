namespace ZazovaZido;

/// <summary>Names the line that the human's team has sent out, whenever it is another than last time.</summary>
public sealed class MatchHUDLineChange : MatchHUDPanel
{
    const float Delay = 0.5f, ShownSeconds = 3;
    const string RatingMark = "{99}";

    static readonly string[] LineTerms = ["HUD/Lineups_Line1", "HUD/Lineups_Line2", "HUD/Lineups_Line3", "HUD/Lineups_Line4"];

    public required Text LineChangeText;
    public Text? LineOverallText;

    int shownLine = -1;

    bool HidesItself => Owner.Get<Animator>() is not null;

    /// <summary>The average rating of the line that is on the ice.</summary>
    public static string RatingOf(Team team) => $"{team.teamData.GetLineOverallAverage(team.CurrentLineData):0}";

    /// <summary>To be run by a component that stays active, which the banner does not.</summary>
    public IEnumerator<Wait> TryLineChange()
    {
        yield return Wait.Seconds(Delay);
        if (Match.HumanTeam is not { } team || team.CurrentLineIndex == shownLine) yield break;
        shownLine = team.CurrentLineIndex;
        Show();
        LineChangeText.Value = Localisation.Get(LineTerms.ElementAtOrDefault(shownLine) ?? LineTerms[0]);
        LineOverallText?.Value = Localisation.Get("HUD/LineChange_Overall").Replace(RatingMark, RatingOf(team));
        if (HidesItself) yield break;
        yield return Wait.Seconds(ShownSeconds);
        Hide();
    }

    // Lines are changed before every faceoff.
    protected override void Connect() => OnEnter(StatePaths.Faceoff, () =>
    {
        if (Match.HumanTeam is { LineCount: > 1 }) Root.Run(TryLineChange());
    });
}
