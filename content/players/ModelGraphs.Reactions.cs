using static Blueline.Engine.Condition;
using static ZazovaZido.ModelParameters;
using static ZazovaZido.PlayerStateDepossess;

namespace Blueline.Content;

// Being checked. The direction is negative for a hit from the left, positive from the right, about 100 from behind,
// about 200 from the front, and huge with either sign when a shot did it, which throws him on his back.
public static partial class ModelGraphs
{
    /// <summary>The share of every fall after which his body reaches the ice.</summary>
    const float Landing = 0.52f;

    static void AddReactions(GraphLayer layer, bool goalie)
    {
        Jolt(layer.During(AnimationState.PokeCheckedKeep, End), PokeCheckedWinTag, 0.35f, goalie);
        Jolt(layer.During(AnimationState.BodyCheckedKeep, End), BodyCheckedWinTag, 0.45f, goalie);

        var poked = layer.During(AnimationState.PokeCheckedLose, End);
        poked.Once("Stagger", "Stagger", 0.6f).EndsReaction(PokeCheckedLoseTag);
        Tumble(poked, goalie ? "Back" : "Front", PokeCheckedLoseTag, fall: 0.55f, rise: 0.75f).EntryWhen(Is(Variant, 1));

        var floored = layer.During(AnimationState.BodyCheckedLose, End);
        floored.Once("Stagger", "Stagger", 0.5f).EndsReaction(BodyCheckedLoseTag)
            .EntryWhen(Above(ActionDirection, -0.5f), Below(ActionDirection, 0.5f));
        Tumbles(floored, BodyCheckedLoseTag, fall: 0.55f, rise: 0.75f, goalie);

        // A goalie falls for as long as he slides out of his goal.
        Tumbles(layer.During(AnimationState.SmashChecked, End), SmashCheckedTag, fall: goalie ? 1.247f : 0.9f, rise: 1, goalie);
        Tumble(layer.During(AnimationState.ChainChecked, End), goalie ? "Back" : "Front", SmashCheckedTag, fall: 1.4f, rise: 0.8f);
    }

    static GraphState EndsReaction(this GraphState state, string tag) =>
        state.Tagged(tag).With(new HockeyPlayerMotionEndEvent()).To(End, Ended);

    static void Jolt(GraphMachine reaction, string tag, float seconds, bool goalie)
    {
        reaction.Once("From Right", goalie ? "Stagger" : "Checked.Right", seconds).EndsReaction(tag);
        reaction.Once("From Left", goalie ? "Stagger" : "Checked.Left", seconds).EndsReaction(tag)
            .EntryWhen(Below(ActionDirection, 0));
    }

    /// <summary>
    /// He falls away from the hit. The side is chosen once, so that a second hit doesn't flip him where he lies.
    /// </summary>
    static void Tumbles(GraphMachine reaction, string tag, float fall, float rise, bool goalie)
    {
        if (!goalie)
        {
            Tumble(reaction, "Right", tag, fall, rise).EntryWhen(Above(ActionDirection, -50), Below(ActionDirection, 0));
            Tumble(reaction, "Left", tag, fall, rise).EntryWhen(Above(ActionDirection, 0), Below(ActionDirection, 50));
            Tumble(reaction, "Front", tag, fall, rise).EntryWhen(Above(ActionDirection, 50), Below(ActionDirection, 150));
        }
        Tumble(reaction, "Back", tag, fall, rise).EntryWhen();
    }

    static GraphMachine Tumble(GraphMachine reaction, string side, string tag, float fall, float rise)
    {
        string lying = side == "Front" ? side : "Back";
        var tumble = reaction.Machine(side);
        var thud = new HockeyPlayerMotionFallSound { SecondsInTheAir = fall * Landing };
        tumble.Once("Fall", $"Fall.{side}", fall).Tagged(tag).With(thud).To("Lie", Ended, KnockedOut).To("Rise", Ended);
        tumble.Once("Lie", $"Lie.{lying}", 2, 0.3f).Loops().Tagged(tag).To("Rise", Not(KnockedOut));
        tumble.Once("Rise", $"Rise.{lying}", rise, 0.15f).Tagged(tag).To("Lie", KnockedOut).To("Up", Ended);
        tumble.State("Up").Lasts(0).EndsReaction(tag);
        return tumble;
    }
}
