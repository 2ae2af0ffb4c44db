namespace ZazovaZido;

/// <summary>Plays out a check that the player has received, until its animation ends.</summary>
public sealed class PlayerStateDepossess : PlayerStateBase
{
    public enum CheckType { Poke, Body, Smash, Chain }

    /// <summary>The tags of the model's states that play out a check; only the end of the awaited one frees him.</summary>
    public const string
        PokeCheckedLoseTag = "PokeCheckedLose",
        PokeCheckedWinTag = "PokeCheckedWin",
        BodyCheckedLoseTag = "BodyCheckedLose",
        BodyCheckedWinTag = "BodyCheckedWin",
        SmashCheckedTag = "SmashChecked";

    /// <summary>From here on an intensity names a fall, whichever side the check came from.</summary>
    const float FirstNamedFall = 100;

    static readonly int
        POKE_CHECKED_LOSE_TAG_HASH = Animator.Hash(PokeCheckedLoseTag),
        POKE_CHECKED_WIN_TAG_HASH = Animator.Hash(PokeCheckedWinTag),
        BODY_CHECKED_LOSE_TAG_HASH = Animator.Hash(BodyCheckedLoseTag),
        BODY_CHECKED_WIN_TAG_HASH = Animator.Hash(BodyCheckedWinTag),
        SMASH_CHECKED_TAG_HASH = Animator.Hash(SmashCheckedTag);

    public CheckType checkType;
    public Player? checkingPlayer;
    public bool keepPuck;
    public float intensity;

    int? awaitedTag;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetActionDirection(ActionDirection());
        if (StateManager.KnockedOut)
        {
            keepPuck = false;
            checkType = CheckType.Smash;
        }
        if (!keepPuck) PlayerMotion.SetPossession(false);
        if (Puck.Shot.InProgress && Puck.Shot.ShootingPlayer == Player && Carrier == Player) Puck.Shot.InProgress = false;
        React();
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) => awaitedTag = null;

    protected override void WhenBound() => PlayerMotion.onEndEvent.Add(this, OnEndEvent);

    float ActionDirection() =>
        checkingPlayer is null ? -AttackSign * intensity
        : intensity >= FirstNamedFall ? intensity
        : Maths.Sign(TurnTo(checkingPlayer.RinkPosition - Player.RinkPosition)) * intensity;

    void React()
    {
        (var reaction, awaitedTag) = (checkType, keepPuck) switch
        {
            (CheckType.Poke, true) => (AnimationState.PokeCheckedKeep, POKE_CHECKED_WIN_TAG_HASH),
            (CheckType.Poke, false) => (AnimationState.PokeCheckedLose, POKE_CHECKED_LOSE_TAG_HASH),
            (CheckType.Body, true) => (AnimationState.BodyCheckedKeep, BODY_CHECKED_WIN_TAG_HASH),
            (CheckType.Body, false) => (AnimationState.BodyCheckedLose, BODY_CHECKED_LOSE_TAG_HASH),
            (CheckType.Smash, _) => (AnimationState.SmashChecked, SMASH_CHECKED_TAG_HASH),
            _ => (AnimationState.ChainChecked, SMASH_CHECKED_TAG_HASH),
        };
        if (checkType == CheckType.Poke)
            PlayerMotion.SetAnimationVariant(!keepPuck && Match.StateManager.pokeCheckKeeping.MostRecentPokeCheckWasFoul ? 1 : 0);
        PlayerMotion.SetAnimationState(reaction);
        // Told only in the next frame, the character might first finish its old action and report that as the end of this one.
        PlayerMotion.WriteState();
    }

    // A stagger that a second check cuts short ends too; that must not free a player who is now falling.
    void OnEndEvent(int stateHash, int tagHash)
    {
        if (tagHash != awaitedTag) return;
        StateManager.ResetActions();
        StateManager.EndChecked();
    }
}
