namespace Blueline.Content;

/// <summary>A pose that a script can ask for: an animation state and which of its clips.</summary>
readonly record struct Move(AnimationState State, int Variant = 0)
{
    public static readonly Move
        Skating = new(AnimationState.Skate),
        Proud = new(AnimationState.MenuSpotAnims),
        WarmUp = new(AnimationState.GoalieWarmUp),
        Jump = new(AnimationState.Celebrate, 0),
        KneeSlide = new(AnimationState.Celebrate, 1),
        Guitar = new(AnimationState.Celebrate, 2),
        Aeroplane = new(AnimationState.Celebrate, 3),
        Paddling = new(AnimationState.Celebrate, 4),
        Jig = new(AnimationState.Celebrate, 5),
        Worship = new(AnimationState.Celebrate, 6);
}
