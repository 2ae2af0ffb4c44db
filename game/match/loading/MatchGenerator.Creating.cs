namespace ZazovaZido;

// The pieces of a match are made one a frame, below a root that stays inactive until all are there.
public sealed partial class MatchGenerator
{
    IEnumerator<Wait> CreateMatch()
    {
        var match = MatchPrefab.Copy().Get<Match>()!;
        underConstruction = match;
        match.Generator = this;
        match.Rulebook = Rules;
        match.ImportantHumanWin = ImportantHumanWin;
        match.Teams = new Team[Match.kTeamCount];
        match.StateManager.timeKeeping.timeProfile = TimeProfile;
        match.Stadium = World.Find<Stadium>()
            ?? throw new ContentException($"The scene \"{World.ActiveScene.Name}\" holds no stadium.");
        foreach (var end in match.Stadium.teamObjects) Connect(end.goal, match);

        KitData? homeKit, awayKit;
        if (HomeTeamSetup.IsHuman || !AwayTeamSetup.IsHuman)
            KitClash.ResolveKits(HomeTeamSetup.Team, AwayTeamSetup.Team, out homeKit, out awayKit);
        else KitClash.ResolveKits(AwayTeamSetup.Team, HomeTeamSetup.Team, out awayKit, out homeKit);

        steps.Enqueue(CreatePuck(match));
        steps.Enqueue(CreateAudio(match));
        steps.Enqueue(CreateTeam(match, Match.TeamType.Home, HomeTeamSetup, homeKit));
        steps.Enqueue(CreateTeam(match, Match.TeamType.Away, AwayTeamSetup, awayKit));
        steps.Enqueue(CreateObservers(match));
        steps.Enqueue(LoadIce(match.Stadium));
        steps.Enqueue(Finalise(match));
        yield return Wait.NextFrame;
    }

    static void Connect(Goal goal, Match match)
    {
        var keepers = match.StateManager;
        var clock = match.StateManager.timeKeeping;
        goal.TurnOnGreenLight(false);
        goal.PutOutGoalLights();
        clock.onStartTimer.Add(goal, goal.OnStartTimer);
        clock.onStopTimer.Add(goal, goal.OnStopTimer);
        clock.onStartPeriod.Add(goal, goal.OnPeriodStart);
        clock.onStartPeriod.Add(goal, (_, _) => goal.TurnOnGreenLight(false));
        clock.onEndPeriod.Add(goal, () => goal.TurnOnGreenLight(true));
        keepers.onResetRink.Add(goal, goal.PutOutGoalLights);
        keepers.onResetRink.Add(goal, match.Stadium.glassWobble.ResetGlass);

        // In this order: a penalty or an offside stops the clock, and then the goal doesn't count.
        goal.onPuckEnteredGoal.Add(match, keepers.sinBinKeeping.OnPuckEnteredGoal);
        goal.onPuckEnteredGoal.Add(match, keepers.offsideKeeping.OnPuckEnteredGoal);
        goal.onPuckEnteredGoal.Add(match, keepers.goalKeeping.OnPuckEnteredGoal);
        goal.GoalPuckCollider.Match = match;
    }

    /// <summary>The stadium may see another match.</summary>
    static void DisconnectGoals(Match match)
    {
        foreach (var end in match.Stadium?.teamObjects ?? [])
        {
            end.goal.onPuckEnteredGoal.Remove(match);
            end.goal.GoalPuckCollider.Match = null;
        }
    }

    IEnumerator<Wait> CreatePuck(Match match)
    {
        var puck = PuckPrefab.Copy(match.Owner).Get<Puck>()!;
        match.Puck = puck;
        puck.Owner.Name = Puck.ObjectName;
        match.StateManager.timeKeeping.onStartTimer.Add(puck, puck.OnStartTimer);
        match.StateManager.timeKeeping.onStopTimer.Add(puck, puck.OnStopTimer);
        yield return Wait.NextFrame;
    }

    IEnumerator<Wait> CreateAudio(Match match)
    {
        AudioPrefab?.Copy(match.Owner);
        yield return Wait.NextFrame;
    }

    IEnumerator<Wait> CreateTeam(Match match, Match.TeamType side, TeamSetup setup, KitData? kit)
    {
        if (kit is null) throw new ContentException($"The team {setup.Team.TeamName} has no kit.");
        yield return Wait.For(TeamGenerator.GenerateTeam(setup.Team, setup.TeamDifficulty, setup.IsHuman, setup.Score, kit));
        var team = TeamGenerator.GeneratedTeam!;
        match.Teams[(int)side] = team;
        team.Owner.SetParent(match.Owner);
        team.match = match;
        team.initialForwardZValue = team.forwardZValue = setup.ForwardZValue;

        var recorders = team.Owner.Add(new SceneObject("Active State Recorders"));
        var ahead = Vector3.UnitZ * setup.ForwardZValue;
        foreach (var (index, data) in team.teamData.PlayerData.Index())
        {
            var generator = data.position == PlayerPosition.GoalieOrExtra ? GoaliePlayerGenerator : NormalPlayerGenerator;
            var player = generator.GeneratePlayer(data, index, team.humanControl,
                TeamGenerator.GeneratedKitMaterials, TeamGenerator.GeneratedPadMaterials, match.Stadium.reflectCubemap);
            player.Owner.SetParent(team.Owner);
            player.Owner.SetLocalPose(-2 * ahead, Rotations.Look(ahead));
            player.linePosition = player.formationLinePosition = data.position;
            team.players.Add(player);

            var recorder = PlayerEnabledStateRecorderPrefab.Copy(recorders).Get<PlayerEnabledStateRecorder>()!;
            recorder.PlayerEnabler = player.playerEnabler;
            team.playerEnabledStateRecorders.Add(recorder);
            yield return Wait.NextFrame;
        }
        // A stadium that lacks this team's end fails here and not in play.
        match.GetTeamObjects(team, signMatches: true, initialForwardZ: true);
    }

    IEnumerator<Wait> CreateObservers(Match match)
    {
        foreach (var template in OtherObserverPrefabs)
        {
            match.Observers.Add(World.Spawn(template.Build().Inactive()).Get<MatchObserver>()!);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>The opponent's id picks one of two sets of pictures for the ice.</summary>
    IEnumerator<Wait> LoadIce(Stadium stadium)
    {
        Log.Info("Load Ice");
        if (stadium is { IceOptions.Length: >= 2, ice: { } ice })
        {
            Log.Info("Load Ice 1");
            var opponent = HomeTeamSetup.IsHuman ? AwayTeamSetup : HomeTeamSetup;
            var names = stadium.IceOptions[opponent.Team.TeamId & 1].TextureNames;
            foreach (var renderer in ice.IceRenderers)
            {
                Log.Info("Load Ice - renderer");
                for (int slot = 0; slot < Math.Min(renderer.SharedMaterials.Length, names.Length); slot++)
                    if (SwapIceTexture(renderer, slot, names[slot])) yield return Wait.NextFrame;
            }
        }
        yield return Wait.NextFrame;
        yield return Wait.For(ReleaseUnused());
    }

    static bool SwapIceTexture(Renderer renderer, int slot, string name)
    {
        Log.Info($"Load Ice - material {slot}");
        if (name == "") return false;
        Log.Info($"Load Ice - texture {name}");
        if (Assets.LoadFile<Texture>($"IceTextures/{name}") is not { } texture) return false;
        Log.Info("Load Ice - texture loaded");
        renderer.Overrides(slot).Set("_MainTex", texture);
        Log.Info("Load Ice - material swapped");
        return true;
    }
}
