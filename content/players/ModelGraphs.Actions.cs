using static Blueline.Engine.ClipTree;
using static Blueline.Engine.Condition;
using static ZazovaZido.ModelParameters;

namespace Blueline.Content;

public static partial class ModelGraphs
{
    const float LoweringSeconds = 0.3f;

    static void AddStickWork(GraphLayer layer, bool goalie)
    {
        // A pass or shot gives its direction in eighths of a turn, a poke check in quarters.
        ClipTree Pass() => Aimed("Pass", 2);
        ClipTree Shot() => goalie ? Pass() : Aimed("WristShot", 2);
        ClipTree Slap(string phase) => goalie ? "Skate.Idle" : $"SlapShot.{phase}";
        ClipTree Poke() => goalie ? "PokeCheck.Ahead" : Aimed("PokeCheck", 1);

        layer.Stroke(AnimationState.Pass, Pass(), 0.10f, 0.12f, 0.18f, "stick_pass");
        layer.Stroke(AnimationState.WristShot, Shot(), 0.12f, 0.12f, 0.26f, "stick_wrist");
        layer.Stroke(AnimationState.Clearance, Shot(), 0.15f, 0.12f, 0.30f, "stick_wrist");
        layer.Stroke(AnimationState.SlapShotRelease, Slap("Release"), 0.08f, 0.12f, 0.35f, "stick_slap");
        layer.Stroke(AnimationState.PokeCheck, Poke(), 0.08f, 0.12f, 0.20f, "stick_poke");

        // A cancel becomes skating before the model hears of it: whatever isn't a release takes the shot back.
        var charge = layer.During(AnimationState.SlapShot, "SlapShotCancel");
        charge.Once("Raise", Slap("Raise"), 0.35f).To("Hold", Ended);
        charge.Once("Hold", Slap("Hold"), 1).Loops();
        layer.Machine("SlapShotCancel").FromAny(In(AnimationState.SlapShotCancel))
            .Once("Lower", Slap("Cancel"), LoweringSeconds, 0.15f).To(End, Ended);
    }

    static ClipTree Aimed(string family, float rightAngle) =>
        Blend(ActionDirection, (-rightAngle, $"{family}.Left"), (0, $"{family}.Ahead"), (rightAngle, $"{family}.Right"))
            .Smoothed(0.06f);

    /// <summary>One clip in three phases; the puck leaves when the second begins.</summary>
    static void Stroke(
        this GraphLayer layer, AnimationState state, ClipTree clips, float windup, float strike, float recover, string sound)
    {
        float hit = windup / (windup + strike + recover), through = (windup + strike) / (windup + strike + recover);
        var clack = new HockeyPlayerMotionPlaySound { Variants = Sounds.Takes(sound) };
        var stroke = layer.During(state, End);
        stroke.Once("Windup", clips, windup).Showing(0, hit).To("Strike", Ended);
        stroke.Once("Strike", clips, strike, 0).Showing(hit, through).With(new HockeyPlayerMotionHitEvent(), clack)
            .To("Recover", Ended);
        stroke.Once("Recover", clips, recover, 0).Showing(through, 1).To(End, Ended);
    }

    static void AddBodyCheck(GraphLayer layer, bool goalie)
    {
        const float Windup = 0.15f, Strike = 0.10f, FollowThrough = 0.3f, Whole = Windup + Strike + FollowThrough;
        string Named(string clip) => goalie ? "Stagger" : clip;
        string recover = Named("BodyCheck.Recover");

        var check = layer.During(AnimationState.BodyCheck, End);
        check.Once("Windup", Named("BodyCheck"), Windup).Showing(0, Windup / Whole).To("Strike", Ended);
        check.Once("Strike", Named("BodyCheck"), Strike, 0).Showing(Windup / Whole, (Windup + Strike) / Whole)
            .With(new HockeyPlayerMotionHitEvent())
            .To("Bounce", Ended, Is(Variant, 1)).To("Recover", Ended, Below(ActionDirection, 0)).To("Follow Through", Ended);
        check.Once("Follow Through", Named("BodyCheck"), FollowThrough, 0).Showing((Windup + Strike) / Whole, 1).To(End, Ended);
        check.Once("Bounce", Named("BodyCheck.Bounce"), 0.5f).To(End, Ended);

        // The harder he hit, the longer he takes.
        var recovering = Blend(ActionDirection, (-1, Clip(recover, 0.8f)), (-0.334f, Clip(recover, 0.4f)));
        check.Once("Recover", recovering, 0.6f).To(End, Ended);
    }
}
