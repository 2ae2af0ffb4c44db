namespace ZazovaZido;

/// <summary>
/// Keeps the human's skater and the puck in one picture. Where the usual view would lose one of them, the camera stands back and
/// looks farther, and only as far as it must.
/// </summary>
public sealed class TwoShot
{
    const float SkaterHeight = 2;

    /// <summary>To the tips of his horns.</summary>
    const float BossHeight = 4.5f;

    /// <summary>How far out in the picture they may come.</summary>
    const float Edge = 0.88f;

    /// <summary>Metres to stand back for each metre that they are apart across the rink.</summary>
    const float StandBack = 0.35f;

    /// <summary>The metres that the camera gladly stands back for a team-mate behind the play.</summary>
    const float CheapStep = 3;

    /// <summary>Halvings of the way from the usual view to the widest.</summary>
    const int Halvings = 7;

    /// <summary>Seconds in which the view follows, and in which it fetches a skater who is outside it.</summary>
    const float Softness = 0.2f, Haste = 0.07f;

    /// <summary>Seconds until it is in full haste. Without them the view sets off with a jerk.</summary>
    const float HasteGrowsFor = 0.07f;

    readonly List<Vector3> held = new(6);
    Vector3 eyeVelocity, atVelocity;
    float zoomVelocity, hurry;

    public CameraView Widened(CameraView view, FollowCameraBase camera, Match match, Player? skater, Camera lens)
    {
        Hold(match, skater);
        view = Widened(view, camera, lens);
        if (skater is null || match.BossShootout) return view;

        // One may want to pass back to him, and is given him when the puck is lost.
        foreach (var mate in skater.team.ActiveRinkPlayers)
        {
            bool isBehind = (match.Puck.Position.Z - mate.Position.Z) * camera.forwardZ > 0;
            if (mate == skater || mate.IsGoalieOrExtra || !isBehind) continue;
            held.Add(mate.Position);
            var wider = Widened(view, camera, lens);
            held.RemoveAt(held.Count - 1);
            view = view.Towards(wider, 2 - Vector3.Distance(view.Eye, wider.Eye) / CheapStep);
        }
        return view;
    }

    /// <summary>One step from the present view to the wanted one.</summary>
    public CameraView Eased(in CameraView present, in CameraView wanted, Camera lens, float delta)
    {
        float outside = held.Count == 0 ? 0 : Maths.InverseLerp(Edge, 1, present.Reach(held[0], lens));
        hurry = MathF.Min(outside, hurry + delta / HasteGrowsFor);
        float time = Maths.Lerp(Softness, Haste, hurry);
        return new(Maths.SmoothDamp(present.Eye, wanted.Eye, ref eyeVelocity, time, delta),
            Maths.SmoothDamp(present.At, wanted.At, ref atVelocity, time, delta),
            Maths.SmoothDamp(present.FieldOfView, wanted.FieldOfView, ref zoomVelocity, time, delta));
    }

    public void Stop()
    {
        eyeVelocity = atVelocity = default;
        zoomVelocity = 0;
        hurry = 0;
    }

    static Vector3 OnIce(Vector3 point)
    {
        var corner = new Vector3(RinkConstants.kHalfRinkWidth, 0, RinkConstants.kHalfRinkLength);
        return Vector3.Clamp(point, -corner, corner);
    }

    /// <summary>Both where they are, and where they will be when the view has followed. The skater comes first.</summary>
    void Hold(Match match, Player? skater)
    {
        held.Clear();
        if (skater is not null)
        {
            held.Add(skater.Position);
            held.Add(skater.Position + Vector3.UnitY * SkaterHeight);
            held.Add(skater.Position + (skater.Motion.CurrentVelocityVector * Softness).RinkToWorldVector(0));
        }

        // Against a boss the puck is not even on the ice for half the time, but one has to see whom to shoot.
        if (match.BossShootout)
        {
            var boss = match.HumanTeam?.OpposingTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra);
            if (boss is not null) held.Add(boss.Position + Vector3.UnitY * BossHeight);
            return;
        }
        held.Add(OnIce(match.Puck.Position));
        held.Add(OnIce(match.Puck.Position + match.Puck.GetVelocity() * Softness));
    }

    CameraView Widened(in CameraView usual, FollowCameraBase camera, Camera lens)
    {
        if (Reach(usual, lens) <= Edge) return usual;
        var widest = Widest(usual, camera.ViewOf(Nearest(camera.forwardZ)).Eye, lens);
        float least = 0, most = 1;
        for (int i = 0; i < Halvings; i++)
        {
            float middle = (least + most) / 2;
            if (Reach(usual.Towards(widest, middle), lens) <= Edge) most = middle;
            else least = middle;
        }
        return usual.Towards(widest, most);
    }

    /// <summary>The point on the ice that a camera would follow to have all of them before it.</summary>
    Vector3 Nearest(float forwardZ)
    {
        float left = float.MaxValue, right = float.MinValue, near = float.MaxValue;
        foreach (var point in held)
        {
            left = MathF.Min(left, point.X);
            right = MathF.Max(right, point.X);
            near = MathF.Min(near, point.Z * forwardZ);
        }
        return OnIce(new((left + right) / 2, 0, (near - (right - left) * StandBack) * forwardZ));
    }

    /// <summary>Straight along the rink, since the stick's directions stay those of the rink.</summary>
    CameraView Widest(in CameraView usual, Vector3 eye, Camera lens)
    {
        float lowest = 0, highest = MathF.PI;
        foreach (var point in held)
        {
            float down = MathF.Atan2(eye.Y - point.Y, MathF.Abs(point.Z - eye.Z));
            lowest = MathF.Max(lowest, down);
            highest = MathF.Min(highest, down);
        }
        float ahead = eye.Y / MathF.Tan((lowest + highest) / 2) * Maths.Sign(usual.At.Z - usual.Eye.Z);
        var view = usual with { Eye = eye, At = new(eye.X, 0, eye.Z + ahead) };
        float wider = MathF.Max(1, Reach(view, lens) / Edge);
        float half = MathF.Tan(usual.FieldOfView / 2 * Maths.DegreesToRadians) * wider;
        return view with { FieldOfView = 2 * MathF.Atan(half) * Maths.RadiansToDegrees };
    }

    float Reach(in CameraView view, Camera lens)
    {
        float farthest = 0;
        foreach (var point in held) farthest = MathF.Max(farthest, view.Reach(point, lens));
        return farthest;
    }
}
