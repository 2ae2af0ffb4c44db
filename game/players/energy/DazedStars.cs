namespace ZazovaZido;

/// <summary>The stars over a knocked-out player; they go out one by one as he recovers.</summary>
public sealed class DazedStars : Component
{
    public Animator[] StarAnimators = [];
    public string IdleAnimationStateName = "", RemoveAnimationStateName = "";

    Player player = null!;
    int starsGone;
    float energyPerStar, nextStarGoesAt, timeToHide;

    /// <summary>Begins anew when he is knocked out again before the last of them has gone.</summary>
    public void Show()
    {
        Owner.SetActive(false);
        Owner.SetActive(true);
    }

    protected override void Created() => player = Owner.Above<Player>()!;

    protected override void WhenEnabled()
    {
        float energy = player.EnergyNormalisedToScaledHP;
        energyPerStar = (player.energy.KnockedOutGetUpPercent - energy) / Math.Max(StarAnimators.Length, 1);
        nextStarGoesAt = energy + energyPerStar;
        starsGone = 0;
        timeToHide = 0;
        foreach (var star in StarAnimators) star.Play(IdleAnimationStateName);
    }

    protected override void Step()
    {
        if (starsGone < StarAnimators.Length) RemoveDueStar();
        else
        {
            timeToHide -= Time.Delta;
            if (timeToHide <= 0) Owner.SetActive(false);
        }
    }

    protected override void LateStep() => Owner.Rotation = Quaternion.Identity;

    void RemoveDueStar()
    {
        if (player.stateManager.KnockedOut && player.EnergyNormalisedToScaledHP < nextStarGoesAt) return;
        var star = StarAnimators[starsGone++];
        star.Play(RemoveAnimationStateName);
        star.Evaluate(0);
        timeToHide = star.CurrentState().Length;
        nextStarGoesAt += energyPerStar;
    }
}
