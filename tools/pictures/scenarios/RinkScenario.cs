namespace Blueline.Pictures;

/// <summary>Plays a match up to a crowded attack, and shows that moment from three places.</summary>
public sealed class RinkScenario : Scenario
{
    public override string About => "[1-6]: an attack in that stadium from behind, from the ice and from the stands";

    public override void Play(Studio studio, string[] arguments)
    {
        var match = studio.WatchMatch(stadium: arguments is [var number] ? int.Parse(number) - 1 : 0);
        studio.Until(() => IsCrowdedAttack(match), 600);

        var puck = match.Puck.Owner.Position with { Y = 0 };
        var middle = puck with { X = puck.X / 2 };
        studio.Look(middle + new Vector3(0, 6, -10.5f), middle + new Vector3(0, 0, 2.5f));
        studio.Frames(2);
        studio.Save("rink-follow");

        foreach (var canvas in World.Running<Canvas>().ToArray()) canvas.Enabled = false;
        studio.Frames(1);
        studio.Look(puck + new Vector3(puck.X > 0 ? -4.5f : 4.5f, 1.3f, 4.5f), puck + new Vector3(0, 1.5f, 0), 50);
        studio.Save("rink-ice");
        studio.Look(new(-19, 8.5f, 37), new(0, 5.2f, 6), 58);
        studio.Save("rink-stands");
    }

    static bool IsCrowdedAttack(Match match) =>
        match.PossessionPlayer is { team.IsHomeDirection: true, Owner.Position: { Z: > 16 and < 22, X: > -7 and < 7 } } carrier
        && match.StateManager.AllPlayers
            .Count(other => Vector3.Distance(other.Owner.Position, carrier.Owner.Position) is > 2 and < 8) >= 3;
}
