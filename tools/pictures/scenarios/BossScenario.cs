/*
 * Starts a match against the first boss through the front end and gathers nine pictures of it into
 * one sheet. After the opening picture, a KeyPlayer plays on while Shoot waits for one moment
 * after another. The moments are awaited strictly in the order of the calls, so each one is looked
 * for only after the picture before it is taken.
 */
using Blueline.Tools;

namespace Blueline.Pictures;

/// <summary>The newcomer at the keys meets the ladder's first boss.</summary>
public sealed class BossScenario : Scenario
{
    public override string About => "nine moments of a boss match, from its intro to its result; use --size 640x360";

    public override void Play(Studio studio, string[] arguments)
    {
        void Until(Func<bool> condition) => studio.Until(condition);
        FrontEndScripts.Start(Until);
        BossScripts.ChooseFirst();
        var boss = BossScripts.Start(Until);
        var match = boss.Match;
        studio.Seconds(6);
        List<Picture> pictures = [studio.Photograph()];

        // He is healed after every strike, so that he lasts until the goal.
        match.OnHitByDamageZone.Add(boss, (skater, _) => skater.energy.AddEnergy(float.MaxValue, null, fromRegen: true));
        var player = new KeyPlayer(match, World.Current.Seed);
        var result = match.StateManager.State(StatePaths.MatchResults);
        // Steps the player on each poll until the results show. The first poll on which the moment
        // holds sets due, and later is counted from there in real seconds; while due is null the
        // comparison is false, so the wait goes on. An active result sets due as well, so a moment
        // that never came still yields a picture and the sheet keeps its nine.
        void Shoot(Func<bool> moment, float later = 0)
        {
            float? due = null;
            studio.Until(() =>
            {
                if (!result.Active) player.Step();
                if (due is null && (moment() || result.Active)) due = Time.RealNow + later;
                return Time.RealNow >= due;
            });
            pictures.Add(studio.Photograph());
        }

        // Counts only zones with a greater Z than the boss, which are those still ahead of him if
        // he moves up that axis. Without a sequencer the chain gives null, and null == true is
        // false.
        bool IsNear(DamageZone.State state) => World.Find<DamageZoneSequencer>()?.Owner.AllBelow<DamageZone>()
            .Exists(zone => zone.CurrentState == state && zone.Owner.Position.Z > boss.Player!.Position.Z) == true;

        Shoot(() => match.StateManager.timeKeeping.inPlay, later: 1.4f);
        Shoot(() => IsNear(DamageZone.State.Activate), later: 0.2f);
        Shoot(() => boss.RewardPickups.Count > 0, later: 0.4f);
        Shoot(() => IsNear(DamageZone.State.Warning) && boss.NearestPickup(default) is not null, later: 0.3f);
        Shoot(() => boss.RewardPickups.Exists(pickup => pickup.CanPickup
            && Vector2.Distance(pickup.RinkPosition, boss.Player!.RinkPosition) < 5));
        Shoot(() => IsNear(DamageZone.State.Activate), later: 0.2f);
        Shoot(() => match.HomeTeam.score > 0, later: 0.6f);
        Shoot(() => result.Active, later: 2.5f);
        studio.Save("boss", Picture.Sheet(pictures, columns: 3));
    }
}
