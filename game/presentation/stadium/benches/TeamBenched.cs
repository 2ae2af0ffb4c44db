/*
 * Bakes the bench once into two combined meshes, so that no rig needs skinning afterwards. Started
 * shows the player and goalie rigs; the first Step has Fill pose and bake them for each seat,
 * place the copies in world space and hand the result to the two renderers. The rigs are then
 * hidden, and later steps do nothing.
 */
namespace ZazovaZido;

/// <summary>Fills its team's bench with substitutes, who are two meshes in all: their bodies and their heads.</summary>
public sealed class TeamBenched : Component
{
    /// <summary>The meshes of the rigs lie with their heads along z.</summary>
    public static readonly Quaternion StandUp = Rotations.Euler(-90, 0, 0);

    /// <summary>These show the result, in the world's own space.</summary>
    public required MeshRenderer m_RendererBody, m_RendererHead;
    public required Poseable m_PlayerAnimation, m_GoalieAnimation;
    public required SkinnedMeshRenderer m_PlayerBodyMesh, m_PlayerHeadMesh, m_PlayerExtrasMesh;
    public required SkinnedMeshRenderer m_GoalieBodyMesh, m_GoalieHeadMesh, m_GoalieExtrasMesh;

    bool initialised;

    protected override void Started()
    {
        initialised = false;
        ShowRigs(true);
    }

    protected override void Step()
    {
        if (initialised) return;
        initialised = true;
        // Without a team above or a regular bench nothing is built, yet the rigs are still hidden
        // and later steps do not try again.
        if (Owner.Above<Team>()?.PermanentTeamObjects.regularBench is { } bench) Fill(bench);
        ShowRigs(false);
    }

    void Fill(Bench bench)
    {
        Mesh bodies = new("Benched bodies"), heads = new("Benched heads");
        // StandUp acts before the bench's own rotation. Placement turns first and moves second, or
        // the seat's position would itself be swung round the world's origin.
        var turn = Matrix4x4.CreateFromQuaternion(bench.Owner.Rotation * StandUp);
        for (int seat = 0; seat < bench.players.Length; seat++)
        {
            bool goalie = seat == bench.players.Length - 1;
            var placement = turn * Matrix4x4.CreateTranslation(bench.GetPlayerBenchPosition(seat));
            (goalie ? m_GoalieAnimation : m_PlayerAnimation).Pose(Rng.Cosmetic.Value);
            // Must follow the pose just set: one rig serves all seats of its kind, and only the
            // baked copy keeps this seat's random pose.
            bodies.Append((goalie ? m_GoalieBodyMesh : m_PlayerBodyMesh).Bake(), placement);
            bodies.Append((goalie ? m_GoalieExtrasMesh : m_PlayerExtrasMesh).Bake(), placement);
            heads.Append((goalie ? m_GoalieHeadMesh : m_PlayerHeadMesh).Bake(), placement);
        }
        m_RendererBody.Mesh = bodies;
        // One material draws all bodies and extras, the goalie's included.
        m_RendererBody.SharedMaterial = m_PlayerBodyMesh.SharedMaterial;
        m_RendererHead.Mesh = heads;
        m_RendererHead.SharedMaterial = m_PlayerHeadMesh.SharedMaterial;
    }

    void ShowRigs(bool shown)
    {
        m_PlayerBodyMesh.Owner.Parent!.SetActive(shown);
        m_GoalieBodyMesh.Owner.Parent!.SetActive(shown);
    }
}
