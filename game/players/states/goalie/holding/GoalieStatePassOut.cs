namespace ZazovaZido;

/// <summary>A goalie with the puck looks for a team-mate; the human's goalie leaves the passing to the human.</summary>
public abstract class GoalieStatePassOut : GoalieStateBase
{
    const float GoodEnough = 0.15f;

    public bool ForcePassOut;

    /// <summary>Whether an opponent is so near that he would rather keep the puck safe than pass.</summary>
    protected abstract bool IsCrowded { get; }

    protected abstract void KeepPuck(bool crowded);

    protected virtual void Pass(Player? receiver) => StateManager.StartPass(receiver, Situation.AboutMidway(0.5f, 1));

    protected override void OnAIStateUpdate() => Decide(mayPass: true, ForcePassOut);

    protected override void OnHumanStateUpdate(HumanController controller)
    {
        base.OnHumanStateUpdate(controller);
        Decide(mayPass: false, mustPass: false);
    }

    protected void Decide(bool mayPass, bool mustPass)
    {
        bool crowded = IsCrowded;
        var receiver = crowded ? null : ChooseReceiver();
        if (receiver is null && !mustPass) KeepPuck(crowded);
        else if (mayPass) Pass(receiver);
    }

    Player? ChooseReceiver()
    {
        var best = StateManager.ChooseBestPassPlayerFromOpportunity(out float opportunity, true);
        // The guaranteed choice has already tried the short pass, so under pressure nobody else is left to try.
        return opportunity > GoodEnough || Rng.Value < PlayerAttitude.pressure ? best : null;
    }
}
