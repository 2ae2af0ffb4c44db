namespace ZazovaZido;

/// <summary>Faces the hero of a goal or a shootout where he glides to a stop, from where his mates will hide him least.</summary>
public sealed class CameraGoalHero : DramaticCamera
{
    const float ClearView = 0.9f, ToBoards = 1, Embrace = 2, Braking = 5;

    /// <summary>Degrees off the way he faces, the best first.</summary>
    static readonly float[] Angles = [25, -25, 5, 45, -45, 65, -65, 85, -85];

    public float Distance = 5.5f, Height = 1.2f, LookAtHeight = 1.15f;

    Player? hero;

    public override void UpdateCamera(float delta)
    {
        if (hero is not null) Frame(Position, hero.Position with { Y = LookAtHeight });
    }

    protected override void WhenEnabled()
    {
        hero = Match!.StateManager.Hero;
        if (hero is null) Frame(View.Position, View.Position + View.Forward);
        else Position = BestEye(hero).RinkToWorldVector(Height);
        UpdateCamera(0);
    }

    Vector2 BestEye(Player subject)
    {
        var velocity = subject.Motion.CurrentVelocityVector;
        var stage = subject.RinkPosition + velocity * velocity.Length() / (2 * Braking);
        var best = stage;
        float clearest = float.MinValue;
        foreach (float degrees in Angles)
        {
            var eye = stage + (subject.RinkForwardHeadingAngle + degrees).RinkHeadingVector() * Distance;
            float clearance = MathF.Min(Clearance(eye, stage, subject), ClearView);
            if (clearance <= clearest) continue;
            best = eye;
            clearest = clearance;
        }
        return best;
    }

    /// <summary>The metres between the line of sight and whatever is nearest to it; less than nothing off the ice.</summary>
    float Clearance(Vector2 eye, Vector2 stage, Player subject)
    {
        var beyondCorner = Vector2.Max(Vector2.Abs(eye) - RinkConstants.CornerCenter, Vector2.Zero);
        float toBoards = RinkConstants.kRinkCornerRadius - beyondCorner.Length();
        if (toBoards < ToBoards) return toBoards - ToBoards;

        float clearance = FromSight(new(0, Maths.Sign(eye.Y) * (RinkConstants.kGoalLineOffset + RinkConstants.kGoalSize.Y / 2)));
        foreach (var player in Match!.StateManager.ActiveRinkPlayers)
            if (player != subject) clearance = MathF.Min(clearance, FromSight(PlaceSoon(player)));
        return clearance;

        // The mates are on their way to him.
        Vector2 PlaceSoon(Player player)
        {
            var way = player.RinkPosition - stage;
            bool joins = player.team == subject.team && way.Length() > Embrace;
            return joins ? stage + way.Normalized() * Embrace : player.RinkPosition;
        }

        float FromSight(Vector2 place)
        {
            var sight = stage - eye;
            float share = Maths.Clamp01(Vector2.Dot(place - eye, sight) / sight.LengthSquared());
            return Vector2.Distance(place, eye + sight * share);
        }
    }
}
