/*
 * Fills the medals and the tally once, when the screen is created, from the scores service it was
 * given. The close button destroys the screen's object, and the back key goes through the same
 * click.
 */
using Nimbar.Social.Services;

namespace ZazovaZido;

/// <summary>The local social service's own screen: the player's achievements, and the best teams on this computer.</summary>
public sealed class TrophyScreen : Component
{
    /// <summary>An achievement's tile, in its two looks.</summary>
    public sealed record Medal(string Achievement, SceneObject Earned, SceneObject Locked, Image Progress);

    /// <summary>
    /// Read as soon as Created runs, so it has to be set before then.
    /// </summary>
    public required ScoresService Scores;
    public required Medal[] Medals;
    public required Text Tally;
    public required Button Close;

    protected override void Created()
    {
        Listen(Close.OnClick, () => Owner.Destroy());
        ShowMedals();
    }

    protected override void Step()
    {
        if (BackKey.Take()) Close.Click();
    }

    void ShowMedals()
    {
        foreach (var medal in Medals)
        {
            var achievement = Scores.GetAchievement(medal.Achievement);
            medal.Earned.SetActive(achievement.IsComplete);
            medal.Locked.SetActive(!achievement.IsComplete);
            medal.Progress.FillAmount = (float)achievement.PercentProgress / ScoresService.Achievement.Complete;
        }
        // Counts the tiles switched on by the loop above, so it must come after it.
        Tally.Value = Localisation.Format("Trophies/Tally", Medals.Count(medal => medal.Earned.ActiveSelf), Medals.Length);
    }
}
