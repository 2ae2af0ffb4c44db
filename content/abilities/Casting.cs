namespace Blueline.Content;

/// <summary>
/// The usual animation of an ability: one clip in three phases. All times are seconds from the clip's start,
/// and the clip ends at <paramref name="Finish"/>.
/// </summary>
public sealed record Casting(float Action, float Unfreeze, float Finish)
{
    const float EaseIn = 0.15f;

    /// <summary>The clip, if it isn't the one of the ability's name.</summary>
    public string? Clip { get; init; }

    /// <summary>When the casting particles are shown.</summary>
    public float[] Particles { get; init; } = [];

    /// <summary>When which of the ability's <see cref="ArcadeSpecialAbility.AudioClips"/> is heard.</summary>
    public (float At, int Index)[] Sounds { get; init; } = [];

    /// <summary>Makes the state that follows the clip in place of the finish, for an ability that code ends.</summary>
    public Func<GraphMachine, GraphNode>? Then { get; init; }

    /// <summary>Marks that fall on the same moment share a state, so that no frame lies between them.</summary>
    public void AddTo(GraphMachine machine)
    {
        var phase = Phase(machine, "Cast", 0, Action).EasesIn(EaseIn);
        var marks = new HockeyPlayerMotionSpecialEvent { OnEnter = true, Action = true };
        void GoOn(GraphState next)
        {
            phase.To(next, Condition.Ended);
            phase = next.With(marks);
            marks = new() { OnEnter = true };
        }

        if (Unfreeze > Action) GoOn(Phase(machine, "Act", Action, Unfreeze));
        marks.Unfreeze = true;
        if (Finish > Unfreeze || Then is not null) GoOn(Phase(machine, "Free", Unfreeze, Finish));
        marks.Finish = true;
        if (Then is null) GoOn(machine.State("Done"));
        else phase.To(Then(machine), Condition.Ended);
    }

    GraphState Phase(GraphMachine machine, string name, float from, float to)
    {
        bool Within(float at) => at >= from && at < to;
        float Share(float at) => Maths.InverseLerp(from, to, at);

        var phase = machine.State(name).Plays(Clip ?? machine.Name).Lasts(to - from).Showing(from / Finish, to / Finish);
        foreach (float at in Particles.Where(Within))
            phase.Calls(Share(at), nameof(PlayerAnimationEventHandler.PlaySpecialAbilityParticleEffect), machine.Name);
        foreach (var (at, index) in Sounds.Where(sound => Within(sound.At)))
            phase.Calls(Share(at), nameof(PlayerAnimationEventHandler.PlaySpecialAbilityAudioClip), index);
        return phase;
    }
}
