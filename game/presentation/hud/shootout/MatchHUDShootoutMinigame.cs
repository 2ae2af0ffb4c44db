using TollmarkTouch;
using static ZazovaZido.PenaltyMinigameConstants;

namespace ZazovaZido;

/// <summary>
/// The human keeps goal in a shootout: while time stands still he picks the area that the shot goes to, and saves if he is right.
/// </summary>
public sealed class MatchHUDShootoutMinigame : MatchHUDPanel
{
    public required SceneObject MinigamePanel;
    public required Image MinigamePanelImage, MinigameTouchPositionImage;

    /// <summary>One for each location, in their order.</summary>
    public required List<Image> MinigameTargetImages, MinigamePuckImages;

    /// <summary>Real seconds that a choice takes. Who has studied the puck in a pause is no quicker.</summary>
    const float ChoiceDuration = 0.5f;

    /// <summary>Two keys that are let go together part for so many seconds at most. One pushes so much less than both.</summary>
    const float LettingGo = 0.1f, OneKeyLess = 0.3f;

    Location shotLocation, resultLocation;
    bool resultReported, matchPaused, puckStudied;
    float choiceDelay, push, slackFor;

    public bool WasSuccessful => resultLocation == shotLocation;

    bool AwaitsInput => MinigamePanel.ActiveSelf && !resultReported;

    protected override void Connect()
    {
        Listen(Match.OnShootoutMinigameStart, Begin);
        Listen(Match.OnShootoutMinigameShowPuck, ShowPuck);
        Listen(Match.OnShootoutMinigameResult, TellGoalie);
        Listen(Match.OnShootoutMinigameEnd, End);
        Listen(Match.OnPauseRequest, Pause);
        Listen(Match.OnResumeRequest, Resume);
    }

    protected override void Step()
    {
        if (!Clock.InShootout || matchPaused) return;
        choiceDelay -= Time.UnscaledDelta;
        if (puckStudied && choiceDelay > 0) return;
        if (AwaitsInput) ReadTouches();
        if (AwaitsInput) ReadStick();
    }

    void Begin(Vector2? target)
    {
        DiscardTouches();
        if (target is null) Log.Error("Shouldn't get here - targetGoalPosition shouldn't be null!");
        shotLocation = target is { } aim ? ClosestTo(aim) : Location.Unset;
        resultLocation = Location.Unset;
        resultReported = false;
        puckStudied = false;
        choiceDelay = 0;
        push = 0;
        foreach (var puck in MinigamePuckImages) puck.Owner.SetActive(false);
        MinigameTouchPositionImage.Owner.SetActive(false);
        MinigamePanel.SetActive(true);
    }

    void ShowPuck()
    {
        choiceDelay = ChoiceDuration;
        ImageAt(shotLocation, MinigamePuckImages)?.Owner.SetActive(true);
    }

    void End()
    {
        if (!resultReported) Report();
        MinigamePanel.SetActive(false);
    }

    void Pause()
    {
        matchPaused = true;
        puckStudied = choiceDelay > 0;
    }

    // The pause menu lies over the goal, and the click that closes it is no choice.
    void Resume()
    {
        matchPaused = false;
        if (AwaitsInput) DiscardTouches();
    }

    void ReadTouches()
    {
        TouchManager.PollForTouches();
        for (int i = 0; i < TouchManager.TouchUpdateCount && AwaitsInput; i++)
        {
            TouchManager.GetTouchUpdate(i, out var touch);
            if (touch.Phase == TouchManager.kTouchDown && MinigamePanelImage.Rect.Contains(touch.Position)) Tap(touch.Position);
        }
        TouchManager.Clear();
    }

    void Tap(Vector2 point)
    {
        int target = MinigameTargetImages.FindIndex(image => image.Rect.Contains(point));
        Choose(target < 0 ? Location.NotInTarget : (Location)target, point);
        Report();
    }

    /// <summary>Unlike a tap, the stick may change its mind until the end. Letting go of it changes nothing.</summary>
    void ReadStick()
    {
        var stick = new Vector2(Input.Axis(AxisNames.Horizontal), Input.Axis(AxisNames.Vertical));
        bool isSlack = stick.Length() < push - OneKeyLess;
        slackFor = isSlack ? slackFor + Time.UnscaledDelta : 0;
        if (isSlack && slackFor < LettingGo) return;
        push = isSlack ? stick.Length() : MathF.Max(push, stick.Length());
        if (PointedAt(stick) is { } location && ImageAt(location, MinigameTargetImages) is { } target)
            Choose(location, target.Rect.ScreenCenter);
    }

    void Choose(Location location, Vector2 screenPoint)
    {
        resultLocation = location;
        MinigameTouchPositionImage.Owner.SetActive(true);
        MinigameTouchPositionImage.Rect.MoveToScreenPoint(screenPoint);
    }

    void Report()
    {
        resultReported = true;
        Match.OnShootoutMinigameResult.Raise(WasSuccessful);
    }

    void TellGoalie(bool saves)
    {
        if (Match.ShootingTeam?.OpposingTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra) is GoaliePlayer goalie)
            goalie.GoalieStateManager.OnGoalieForceSave.Raise(saves, false);
        else Log.Error("Something went wrong, can't find GK to trigger event in from the minigame");
    }

    static void DiscardTouches()
    {
        TouchManager.PollForTouches();
        TouchManager.Clear();
    }

    static Image? ImageAt(Location location, List<Image> images)
    {
        if (location >= Location.TopLeft) return images[(int)location];
        Log.Error($"Trying to get invalid location target position! {location}");
        return null;
    }
}
