namespace ZazovaZido;

// Where the referee looks for an offside: at the skates, as they are to be seen.
public partial class Player
{
    const float FarEdge = RinkConstants.kBlueLineOffset + RinkConstants.kBlueLineHalfThickness;

    (SceneObject Foot, GroundEdge Steel)[] skates = [];

    /// <summary>Both skates are wholly past the attacking blue line. Who still touches it is onside.</summary>
    public bool IsPastBlueLine
    {
        get
        {
            if (!HasTeam || skates is []) return false;
            foreach (var (foot, steel) in skates)
                if (!IsPast(foot.TransformPoint(steel.Heel)) || !IsPast(foot.TransformPoint(steel.Toe))) return false;
            return true;
        }
    }

    bool IsPast(Vector3 point) => point.Z * team.forwardZValue > FarEdge;

    void FindSkates()
    {
        var soles = Motion.Model.Graph.IkBones?.Soles ?? [];
        skates = [.. soles.Select(steel => (Owner.Named(steel.Bone)!, steel))];
    }
}
