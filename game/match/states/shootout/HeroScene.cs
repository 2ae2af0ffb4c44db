namespace ZazovaZido;

/// <summary>The end of a shootout: its hero and his team before the goal where it was decided.</summary>
static class HeroScene
{
    const float ScorerFromGoalLine = 9, GoalieFromGoalLine = 3.5f, NextFromFurther = -1.15f;

    /// <summary>Of two who meet, the faster swerves: were it the scorer, he would turn aside from his camera.</summary>
    const float ScorerSpeed = 2.5f, MateSpeed = 3;

    /// <summary>Across and towards the goal from the hero: where his first mate and the beaten taker start.</summary>
    static readonly Vector2 Mate = new(5, 1.5f), BeatenTaker = new(3.4f, -1.5f);

    /// <summary>No horn ends a shootout: who has decided it and who has lost it know at once.</summary>
    public static void StartJoyAndSorrow(Team winners)
    {
        var hero = LastActor(winners);
        hero.stateManager.StartCelebrate();
        LastActor(winners.OpposingTeam).stateManager.StartDeject();
        hero.Match.Stadium.stadiumLightManager?.PlayIntroLights();
        if (!hero.IsGoalieOrExtra) winners.OpposingTeam.CurrentTeamObjects.goal.PlayGoalScoredParticles();
    }

    /// <summary>
    /// The cut to his camera hides that everybody is put in his place: the line has waited at the other end of the ice.
    /// </summary>
    public static void Show(Team winners)
    {
        var hero = LastActor(winners);
        float end = Maths.Sign(hero.Match.ShootingTeam!.forwardZValue), side = 1;
        float depth = RinkConstants.kGoalLineOffset - (hero.IsGoalieOrExtra ? GoalieFromGoalLine : ScorerFromGoalLine);
        var place = new Vector2(0, depth * end);
        var upIce = new Vector2(0, -end);

        Enter(hero, place, upIce, hero.IsGoalieOrExtra ? 0 : ScorerSpeed);
        hero.stateManager.StartCelebrate();
        foreach (var mate in winners.ActiveRinkPlayers)
        {
            if (mate == hero || mate.IsGoalieOrExtra) continue;
            var way = Mate * new Vector2(side, end);
            Enter(mate, place + way, -way, MateSpeed);
            mate.stateManager.StartJoinCelebrate(hero);
            side *= NextFromFurther;
        }
        if (LastActor(winners.OpposingTeam) is { IsGoalieOrExtra: false } beaten)
        {
            Enter(beaten, place + BeatenTaker * new Vector2(1, end), upIce, 0);
            beaten.stateManager.StartDeject();
        }

        var presenter = hero.Match.Presenter;
        presenter.Mixer.CutToCamera(presenter.GoalCamera);
    }

    /// <summary>The team's taker, if it had the last shot, else its goalie.</summary>
    public static Player LastActor(Team team) => team == team.match.ShootingTeam
        ? team.CurrentShootoutTaker!
        : team.GetActivePlayer(PlayerPosition.GoalieOrExtra)!;

    static void Enter(Player player, Vector2 place, Vector2 facing, float speed)
    {
        player.stateManager.Reset();
        player.movementAI.WarpToTarget(place, facing);
        player.Motion.ForceCurrentState(facing.RinkHeadingAngle(), speed, 0, 0, AnimationState.Skate);
    }
}
