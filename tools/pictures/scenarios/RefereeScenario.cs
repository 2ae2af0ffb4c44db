using Blueline.Tools;

namespace Blueline.Pictures;

/// <summary>What the referees bring to a match, as the human at the keys sees it.</summary>
public sealed class RefereeScenario : Scenario
{
    Studio studio = null!;
    Match match = null!;

    public override string About => "penalty | shootout: four moments of either on one sheet";

    public override void Play(Studio studio, string[] arguments)
    {
        this.studio = studio;
        match = studio.PlayMatch();
        string subject = arguments.FirstOrDefault("penalty");
        studio.Save(subject, Picture.Sheet(subject == "shootout" ? Shootout() : Penalty(), columns: 2));
    }

    List<Picture> Penalty()
    {
        var player = new KeyPlayer(match, World.Current.Seed);
        PlayUntil(player, () => match.StateManager.timeKeeping.inPlay && match.PossessionPlayer?.team == match.HomeTeam);
        var offender = match.AwayTeam.teamAI.NearestPlayerToPuck;
        MatchScripts.Foul(offender, major: true);
        PlayUntil(player, () => offender.sinBinned);
        player.LetGo();
        studio.Seconds(1);
        var whistle = studio.Photograph();

        studio.Reach(match, StatePaths.PrepareFaceoff, thenSeconds: 0.75f);
        var sentOff = studio.Photograph();
        studio.Until(() => !offender.IsVisible);
        studio.Seconds(0.4f);
        var seated = studio.Photograph();

        PlayUntil(player, () => match.StateManager.timeKeeping.RealtimeInPlay > 2);
        return [whistle, sentOff, seated, studio.Photograph()];
    }

    List<Picture> Shootout()
    {
        MatchScripts.SkipToShootout(match);
        var player = new KeyPlayer(match, World.Current.Seed) { SlapShotShare = 0 };
        studio.Reach(match, StatePaths.ShootoutInPlay, thenSeconds: 0.3f);
        var start = studio.Photograph();
        PlayUntil(player, () => match.PossessionPlayer is null);
        player.LetGo();
        studio.Seconds(0.1f);
        var shot = studio.Photograph();

        // The glove answers the real mouse.
        var minigame = match.Observers.OfType<MatchHUD>().Single().Shootout;
        studio.Until(() => minigame.MinigamePuckImages.Exists(puck => puck.Owner.ActiveSelf));
        studio.Seconds(0.2f);
        var puck = minigame.MinigamePuckImages.Single(puck => puck.Owner.ActiveSelf).Rect.ScreenCenter;
        studio.Click((int)puck.X + 40, (int)(World.Current.ScreenSize.Y - puck.Y) + 35);
        if (!minigame.WasSuccessful) Log.Error("A click on the puck made no save.");
        var choice = studio.Photograph();
        studio.Reach(match, StatePaths.ShootoutEndPlay, thenSeconds: 0.3f);
        return [start, shot, choice, studio.Photograph()];
    }

    void PlayUntil(KeyPlayer player, Func<bool> condition) => studio.Until(() =>
    {
        player.Step();
        return condition();
    });
}
