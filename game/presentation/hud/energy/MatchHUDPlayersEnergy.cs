namespace ZazovaZido;

/// <summary>
/// Hangs an energy bar over each goalie, and over each skater if the whole team has bars. Those that would cover each other
/// give way.
/// </summary>
public sealed class MatchHUDPlayersEnergy : MatchHUDPanel
{
    const int Rounds = 3;
    const float Clearance = 18;

    /// <summary>The share of the remaining way that is gone in a second.</summary>
    const float Quickness = 8;

    sealed class Hanging(PlayerEnergyBar bar, UIAnchor anchor)
    {
        public readonly Player Player = bar.Player;
        public readonly UiRect Box = bar.Owner.Rect;
        public Vector2 Place, Extent;

        readonly SceneObject? skeleton = bar.Player.Owner.Child(PlayerBones.Root);
        readonly Vector3 overHead = anchor.LocalOffset;

        public void Measure()
        {
            // A power may make him a giant.
            if (skeleton is not null) anchor.LocalOffset = overHead * skeleton.LocalScale.Y;
            Place = Box.Position;
            Extent = bar.Extent;
        }
    }

    public required Template GoalieBar, SkaterBar;
    public bool WholeTeamHasBars;

    readonly List<Hanging> bars = [];

    /// <summary>How far from its usual place something else must hang to be seen above his bar.</summary>
    public Vector2 Above(Player player)
    {
        foreach (var hanging in bars)
            if (hanging.Player == player && hanging.Extent.Y > 0)
                return hanging.Box.Shift + new Vector2(0, hanging.Extent.Y + Clearance);
        return Vector2.Zero;
    }

    protected override void Started() => Run(CreateBars());

    protected override void LateStep()
    {
        foreach (var hanging in bars) hanging.Measure();
        for (int round = 0; round < Rounds; round++)
            for (int i = 0; i < bars.Count; i++)
                for (int j = i + 1; j < bars.Count; j++) Separate(bars[i], bars[j]);

        float share = Maths.Clamp01(Quickness * Time.Delta);
        foreach (var hanging in bars)
            hanging.Box.Shift = Vector2.Lerp(hanging.Box.Shift, hanging.Place - hanging.Box.Position, share);
    }

    /// <summary>Both go half of the shorter way, sideways or up and down.</summary>
    static void Separate(Hanging one, Hanging other)
    {
        var way = other.Place - one.Place;
        float across = (one.Extent.X + other.Extent.X) / 2 - MathF.Abs(way.X);
        float up = (way.Y > 0 ? one : other).Extent.Y - MathF.Abs(way.Y);
        if (across <= 0 || up <= 0 || one.Extent.X == 0 || other.Extent.X == 0) return;
        var half = across < up ? new Vector2(across / 2 * Maths.Sign(way.X), 0) : new Vector2(0, up / 2 * Maths.Sign(way.Y));
        one.Place -= half;
        other.Place += half;
    }

    IEnumerator<Wait> CreateBars()
    {
        var first = Match.HumanTeam ?? Match.HomeTeam;
        yield return Wait.Until(() => first.players[0].HasTeam);
        foreach (var player in first.players.Concat(first.OpposingTeam.players))
        {
            if (!WholeTeamHasBars && !player.IsGoalieOrExtra) continue;
            var box = (player.IsGoalieOrExtra ? GoalieBar : SkaterBar).Build();
            var anchor = box.Get<UIAnchor>()!;
            var bar = box.Get<PlayerEnergyBar>()!;
            box.Name = player.Owner.Name;
            anchor.ObjectToFollow = player.Owner;
            bar.Player = player;
            Owner.Add(box);
            bars.Add(new(bar, anchor));
        }
    }
}
