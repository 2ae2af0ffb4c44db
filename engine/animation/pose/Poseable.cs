namespace Blueline.Engine;

/// <summary>A character with one clip, into any moment of which it can be put without a state machine.</summary>
public sealed record Poseable(SceneObject Character, ClipSet Clips, string ClipName)
{
    public void Pose(float phase) => Clips.Require(ClipName).Pose(Character, Clips, phase);
}
