namespace ZazovaZido;

/// <summary>
/// Somebody on the screen in whose place the game puts another at any moment. Nobody sees that and presses in one frame: a press
/// soon after the change means who was there before.
/// </summary>
struct SeenPlayer(Player? player)
{
    /// <summary>From a change on the screen until somebody presses who has seen it.</summary>
    public const float Reaction = 0.25f;

    Player? now = player, before = player;
    float changedAt = float.NegativeInfinity;

    public readonly Player? Meant => SecondsUntilSeen > 0 ? before : now;
    public readonly float SecondsUntilSeen => MathF.Max(0, changedAt + Reaction - Time.Now);

    public void Show(Player? player)
    {
        if (player == now) return;
        before = Meant;
        now = player;
        changedAt = Time.Now;
    }
}
