namespace ZazovaZido;

/// <summary>
/// Whom the human steers while his team is without the puck: whoever the team's AI sends after it, until he asks for another, and
/// for as long as he holds a check.
/// </summary>
sealed class HumanChase(Team team, HumanController hand)
{
    const float ChoiceSettles = 0.2f, FartherChoiceSettles = 0.8f, AsNear = 1;

    /// <summary>Whoever chases in vain for so long is left behind, but from close by he still hits the carrier.</summary>
    const float GivesUpAfter = 0.5f, StillHits = 2.5f;

    /// <summary>A mate takes over so many seconds before he meets the carrier. Sooner, he would leave the goal open.</summary>
    const float MeetsWithin = 0.6f;

    readonly List<Player> hadTheirTurn = [];
    float hadAChanceAt;

    /// <summary>The buttons are down, though he may not be able to chase just now.</summary>
    public bool HoldsPokeCheck, HoldsBodyCheck;

    TeamAI AI => team.teamAI;
    Player Chaser => AI.chaserList is [var fastest, ..] ? AI.CurrentChaser ?? fastest.Player : AI.NearestPlayerFitToChase;

    /// <param name="skater">Nobody else gets the stick while he is as near to the puck.</param>
    public Player ChooseAnew(Player? skater = null)
    {
        // Whom he has just asked for stays his, though the puck goes to another opponent.
        if (!AI.ChaserIsAppointed || AI.CurrentChaser is not { CanChase: true }) AI.DecideChaser(forceSwap: true, 0);
        if (skater is { CanChase: true } && skater != Chaser && DistanceToPuck(skater) < DistanceToPuck(Chaser) + AsNear)
            AI.AppointChaser(skater);
        return Chaser;
    }

    /// <summary>
    /// A pass that flies by makes somebody far off the fastest for a few frames. Whoever can still chase keeps the human's stick
    /// until that choice has stood for a moment, and the job too if he holds a check and isn't left behind. He gives way later to
    /// somebody farther off: when a carrier slips by, the fastest changes to and fro between him and who stands before the goal.
    /// </summary>
    public Player Follow(Player? skater)
    {
        if (skater is not { CanChase: true } || AI.CurrentChaser is not { } chosen) return Chaser;
        if (!AI.LockChaserSelection || !IsLeftBehind(skater)) hadAChanceAt = Time.Now;
        if (AI.LockChaserSelection)
        {
            if (Time.Now - hadAChanceAt > GivesUpAfter && AI.chaserList[0].Key < MeetsWithin) return ChooseAnew();

            // The choice may have settled in the very frame in which he pressed.
            if (skater != chosen) AI.AppointChaser(skater);
            return skater;
        }
        float settles = DistanceToPuck(chosen) > DistanceToPuck(skater) ? FartherChoiceSettles : ChoiceSettles;
        return Time.Now - AI.ChaserSince > settles ? Chaser : skater;
    }

    /// <summary>Sends the next in line for a while. Repeated calls go round all who can chase.</summary>
    public Player Switch(Player from)
    {
        if (!AI.ChaserIsAppointed) hadTheirTurn.Clear();
        hadTheirTurn.Remove(from);
        hadTheirTurn.Add(from);
        AI.RankChasers(evenTooSlow: true);
        if (NextInLineAfter(from) is { } next)
            AI.AppointChaser(next, until: Time.Now + team.teamDifficultySettings.newChaserTimeout);
        return Chaser;
    }

    /// <summary>Has the steered skater chase as the buttons say; letting go of one is the check.</summary>
    public void Update()
    {
        AI.LockChaserSelection = HoldsPokeCheck || HoldsBodyCheck;
        hand.SetBodyCheckChaseState(HoldsBodyCheck);
        hand.SetPokeCheckChaseState(HoldsPokeCheck);
    }

    /// <summary>Not as a release would. Whoever still holds a button then chases at once.</summary>
    public void Pause()
    {
        AI.LockChaserSelection = false;
        hand.DropCheckChases();
    }

    /// <summary>Whoever has just won the puck must not stab at it.</summary>
    public void End()
    {
        HoldsPokeCheck = HoldsBodyCheck = false;
        Pause();
    }

    /// <summary>The carrier is past him and as fast, and somebody else can still stop him.</summary>
    bool IsLeftBehind(Player skater) => team.match.PossessionPlayer is { } carrier
        && Vector2.Distance(carrier.RinkPosition, skater.RinkPosition) > StillHits
        && AI.chaserList is [(< float.PositiveInfinity, _), .., (float.PositiveInfinity, var slowest)] && slowest == skater;

    float DistanceToPuck(Player player) => Vector2.Distance(player.RinkPosition, team.match.Puck.RinkPosition);

    /// <summary>
    /// The fastest who has not had his turn, or the nearest if none of them gets there; when all have, he whose turn is the
    /// longest ago.
    /// </summary>
    Player? NextInLineAfter(Player from) =>
        AI.chaserList.Where(one => !hadTheirTurn.Contains(one.Player))
            .OrderBy(one => (one.Key, DistanceToPuck(one.Player))).FirstOrDefault().Player
        ?? hadTheirTurn.Find(player => player != from && team.ActiveRinkPlayers.Contains(player) && player.CanChase);
}
