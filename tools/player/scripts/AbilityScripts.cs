namespace Blueline.Tools;

/// <summary>Gives a skater an ability and sets the scene for it, for tests, bench and pictures.</summary>
static class AbilityScripts
{
    /// <summary>The team's centre gets the ability, and the look of the character whom it belongs to.</summary>
    public static void Equip(TeamData team, string ability, int level = 0)
    {
        var centre = team.PlayerData.First(player => player.position == PlayerPosition.Center);
        centre.SpecialAbility = Abilities.Named(ability);
        centre.SpecialAbilityLevel = level;
        var owner = CollectionContent.Cast.Players.Find(character => character.SpecialAbility == centre.SpecialAbility);
        if (owner is not null) centre.Appearance = owner.Appearance with { };
    }

    /// <summary>For plain hockey, in which the first two teams are equal.</summary>
    public static void Disarm(IEnumerable<TeamData> teams)
    {
        foreach (var player in teams.SelectMany(team => team.PlayerData)) player.SpecialAbility = null;
    }

    public static Player CasterOf(Match match) =>
        match.HomeTeam.players.First(player => player.playerData.position == PlayerPosition.Center);

    public static void ForbidComputer(Match match)
    {
        foreach (var team in match.Teams) team.teamDifficultySettings.canSpecialAbility = false;
    }

    /// <summary>
    /// Puts the caster before the goal that he attacks, with the opposing skaters 4 to 7 m away and facing him. He gets the
    /// puck, or the opposing centre does if the ability is one for defending.
    /// </summary>
    public static void Stage(Player caster, float metresBeforeGoal = 12)
    {
        var match = caster.Match;
        bool attacks = caster.specialAbility!.ArcadeSpecialAbility!.AvailableInPossession;
        Team mates = caster.team, opponents = mates.OpposingTeam;
        float ahead = mates.forwardZValue;
        Vector2 spot = new(1, RinkConstants.kGoalLineOffset - metresBeforeGoal);

        void Put(Team team, PlayerPosition position, float right, float forward) =>
            Place(team.GetActivePlayer(position)!, (spot + new Vector2(right, forward)) * ahead);

        match.PuckGoesLoose();
        Put(mates, PlayerPosition.Center, 0, 0);
        Put(mates, PlayerPosition.LeftWing, -8, -3);
        Put(mates, PlayerPosition.RightWing, 7, -4);
        Put(opponents, PlayerPosition.Center, -1.8f, 4);
        Put(opponents, PlayerPosition.LeftWing, 4, 3.5f);
        Put(opponents, PlayerPosition.RightWing, -5, 5);
        var carrier = attacks ? caster : opponents.GetActivePlayer(PlayerPosition.Center)!;
        match.Puck.ResetPuck(carrier.PuckBone.Position);
        match.PossessionPlayer = carrier;
        for (int frame = 0; frame < 3; frame++) World.Current.Step();
    }

    /// <summary>He stands there and faces the goal that he attacks, whatever he was doing.</summary>
    public static void Place(Player player, Vector2 at)
    {
        player.stateManager.ResetActions();
        player.stateManager.Animator.Play(BehaviourGraphs.Play);
        player.RinkPosition = at;
        player.Motion.ForceHalt(player.team.teamAI.TeamHeading.RinkHeadingAngle());
    }
}
