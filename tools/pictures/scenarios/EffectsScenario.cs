/*
 * Lets a match run and takes eight pictures of each effect, with the camera following its subject.
 * Some effects are awaited through events or the state of a player, while others are provoked by
 * placing the puck or forcing a slap shot. The chosen picture of each effect goes into the shared
 * list best, which becomes the last sheet. The order of the steps matters, since the flames come
 * from the very shot that was charged just before.
 */
namespace Blueline.Pictures;

/// <summary>Waits in a match for each effect and photographs it from where the follow camera would stand.</summary>
public sealed class EffectsScenario : Scenario
{
    Studio studio = null!;
    Match match = null!;
    bool strips;
    readonly List<Picture> best = [];

    public override string About =>
        "[strips]: one sheet of all effects; with strips also eight moments of each (use --size 480x360)";

    public override void Play(Studio studio, string[] arguments)
    {
        this.studio = studio;
        strips = arguments is ["strips"];
        studio.Load();
        match = studio.Start(new() { AwayTeam = 1, TimeProfile = 2 });
        studio.Until(() => match.StateManager.timeKeeping.inPlay);
        // Switches off the canvases, inactive ones included, so that no interface covers the
        // effects.
        foreach (var canvas in World.FindAll<Canvas>(includeInactive: true)) canvas.Enabled = false;
        var puck = match.Puck;
        var goal = match.AwayTeamObjects.goal.Owner;

        Photograph("spray", AwaitPlayer(Sprays), every: 4, pick: 0);
        Photograph("bounce", Await(match.OnBodyCheckHitInRange), every: 2, pick: null);
        // The handler stays only while a successful check is awaited. It is removed afterwards so
        // that later checks do not go on draining the opponents.
        match.OnBodyCheckStarted.Add(this, WearOutOpponents);
        Photograph("check", Await(match.OnBodyCheckSucceeded), every: 3, pick: 2);
        match.OnBodyCheckStarted.Remove(this);
        Photograph("dazed", AwaitPlayer(player => player.stateManager.KnockedOut && player.IsOutfield), every: 12, pick: 6);
        Photograph("save", Await(match.OnShotSaved), every: 2, pick: 2);
        Launch(new(-1, 0.1f, 24), new(20, 2, 24));
        Photograph("boards", puck.Owner, every: 3, pick: 6);
        Launch(goal.TransformPoint(new(5, 0.6f, 0.6f)), goal.TransformDirection(new(-30, 0.6f, -4.2f)));
        Photograph("post", goal, every: 3, pick: 4);

        // The shooter keeps charging as long as he is under human control without input. Ending
        // that control lets the shot go, and the flames are photographed on the puck once the shot
        // is in progress.
        var shooter = WindUp();
        Photograph("charge", shooter.Owner, every: 13, pick: 7);
        shooter.stateManager.EndHumanControl();
        studio.Until(() => puck.Shot.InProgress);
        Photograph("flames", puck.Owner, every: 5, pick: 4);

        studio.Seconds(3);
        Launch(goal.TransformPoint(new(0, 0.1f, -0.5f)), default);
        Photograph("goal", goal, every: 12, pick: 1);
        studio.Save("effects", Picture.Sheet(best, columns: 3));
    }

    /// <summary>
    /// IsOutfield comes first, so the spray is looked up only on outfield players, each of whom
    /// must have that child. Only a spray of at least 38 live particles counts, which passes over
    /// the faint ones.
    /// </summary>
    static bool Sprays(Player player) => player.IsOutfield && player.Owner.Child("Ice spray")!.Get<ParticleSystem>()!.Count > 37;

    static void WearOutOpponents(Player checker)
    {
        // Caps the energy at 1 and never raises it: 40 becomes 1, while 0.5 stays.
        foreach (var player in checker.team.OpposingTeam.players.Where(player => player.IsOutfield))
            player.energy.SetEnergy(MathF.Min(player.Energy, 1), null, false);
    }

    /// <summary>
    /// Searches again after the wait. No frame runs in between, so the player who ended the wait,
    /// or an earlier one in the list who also fits, is still found.
    /// </summary>
    SceneObject AwaitPlayer(Predicate<Player> wanted)
    {
        studio.Until(() => match.StateManager.AllPlayers.Exists(wanted), mostSeconds: 400);
        return match.StateManager.AllPlayers.Find(wanted)!.Owner;
    }

    /// <summary>
    /// Listens for one occurrence and returns the player who came with it. The handler is
    /// registered under this scenario and removed by the same key, so a second handler of the
    /// scenario on the same event would clash with it.
    /// </summary>
    SceneObject Await<T>(Event<Player, T> happening)
    {
        Player? who = null;
        happening.Add(this, (player, _) => who = player);
        studio.Until(() => who is not null, mostSeconds: 400);
        happening.Remove(this);
        return who!.Owner;
    }

    /// <summary>
    /// Waits for open play at normal speed, takes the puck from whoever has it, places it, and
    /// gives it its velocity one frame later. A default velocity leaves it at rest, as for the goal
    /// picture, where it is set down at the goal and not shot.
    /// </summary>
    void Launch(Vector3 from, Vector3 velocity)
    {
        studio.Until(() => match.StateManager.timeKeeping.inPlay && Time.Scale == 1);
        match.PuckGoesLoose();
        match.Puck.ResetPuck(from);
        studio.Frames(1);
        match.Puck.SetVelocity(velocity);
    }

    /// <summary>He holds it for as long as he counts as a human who touches nothing.</summary>
    Player WindUp()
    {
        studio.Until(() => match.StateManager.timeKeeping.inPlay && match.PossessionPlayer is { IsOutfield: true });
        var shooter = match.PossessionPlayer!;
        // Mirrors the places for the team's direction. With 1 the shooter stands at Z 9 with yaw 0
        // and the opposing outfield players at -22, well behind him; with -1 he stands at -9 with
        // yaw 180 and they at 22.
        float forward = shooter.team.forwardZValue;
        foreach (var other in shooter.team.OpposingTeam.players.Where(player => player.IsOutfield))
            other.movementAI.WarpToTarget(new(-8, -22 * forward), 0);
        shooter.movementAI.WarpToTarget(new(8, 9 * forward), forward > 0 ? 0 : 180);
        studio.Frames(2);
        shooter.stateManager.StartSlapShot();
        shooter.stateManager.StartHumanControl(new());
        return shooter;
    }

    /// <summary>
    /// Takes eight pictures with the given number of frames after each. The camera is aimed anew
    /// every time, so it keeps up with a moving subject, but at a fixed height of 0.8, so a
    /// bouncing puck does not shake it. An effect without a pick is left out of the common sheet
    /// and is seen only in its strip.
    /// </summary>
    void Photograph(string name, SceneObject subject, int every, int? pick)
    {
        List<Picture> moments = [];
        while (moments.Count < 8)
        {
            // The pictures are small, so the lens is longer by as much.
            var at = subject.Position with { Y = 0.8f };
            // The angle is 48 degrees at a height of 720 and shrinks in proportion, so 360 lines
            // give 24 degrees.
            studio.Look(at + new Vector3(0, 7.7f, -12), at, fieldOfView: 48 * World.Current.ScreenSize.Y / 720);
            moments.Add(studio.Photograph());
            studio.Frames(every);
        }
        if (pick is { } index) best.Add(moments[index]);
        if (strips) studio.Save(name, Picture.Sheet(moments, columns: 4));
    }
}
