namespace ZazovaZido;

/// <summary>Hangs an energy bar over each goalie, and over each skater if the whole team has bars.</summary>
public sealed class MatchHUDPlayersEnergy : MatchHUDPanel
{
    public required Template GoalieBar, SkaterBar;
    public bool WholeTeamHasBars;

    protected override void Started() => Run(CreateBars());

    IEnumerator<Wait> CreateBars()
    {
        var first = Match.HumanTeam ?? Match.HomeTeam;
        yield return Wait.Until(() => first.players[0].HasTeam);
        foreach (var player in first.players.Concat(first.OpposingTeam.players))
        {
            if (!WholeTeamHasBars && !player.IsGoalieOrExtra) continue;
            var bar = (player.IsGoalieOrExtra ? GoalieBar : SkaterBar).Build();
            bar.Name = player.Owner.Name;
            bar.Get<UIAnchor>()!.ObjectToFollow = player.Owner;
            bar.Get<PlayerEnergyBar>()!.Player = player;
            Owner.Add(bar);
        }
    }
}
