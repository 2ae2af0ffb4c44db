namespace Blueline.Tests;

/// <summary>What a player does to a screen and reads on it.</summary>
static class Hands
{
    public static MatchOptions HumanAtHome => Play.Even with { HomeTeamHuman = true };
    public static MatchHUDGame Hud => World.Find<MatchHUDGame>()!;
    public static List<string> Shown => [.. World.Running<Text>().Select(text => text.Value)];

    public static void Tap(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            Input.Feed.Press(key);
            World.Current.Step();
            Input.Feed.Release(key);
            World.Current.Step();
        }
    }

    /// <summary>Clicks on the last text that reads like this, once the screen has settled.</summary>
    public static void Click(string label)
    {
        for (int frame = 0; frame < 40; frame++) World.Current.Step();
        Click(World.Running<Text>().Last(text => text.Value == label).Rect.ScreenCenter);
    }

    public static void Click(Vector2 point)
    {
        Input.Feed.Touch(PointerPhase.Down, point);
        Input.Feed.Touch(PointerPhase.Up, point);
        World.Current.Step();
    }

    public static Match WaitForMatch()
    {
        Play.Until(() => World.Find<Match>()?.Path == StatePaths.Faceoff, 40);
        return World.Find<Match>()!;
    }
}
