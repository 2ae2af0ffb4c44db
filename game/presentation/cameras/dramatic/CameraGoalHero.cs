namespace ZazovaZido;

/// <summary>Faces the hero of a goal or a shootout where he glides to a stop, from where his mates will hide him least.</summary>
public sealed class CameraGoalHero : DramaticCamera
{
    const float ClearView = 0.9f, ToBoards = 1, HeroToBoards = 0.4f, Braking = 5;

    /// <summary>How long he is to be seen well, and how often that is looked at.</summary>
    const float Seconds = 1.5f, SecondsBetween = 0.25f;

    /// <summary>In metres a second: mates on their way to him as far as his arms, and the beaten on theirs to centre ice.</summary>
    const float Joining = 3, Embrace = 2, Leaving = 2;

    /// <summary>Degrees off the way he faces, the best first.</summary>
    static readonly float[] Angles = [25, -25, 5, 45, -45, 65, -65, 85, -85, 110, -110, 135, -135];

    /// <summary>What a worse angle is worth in metres a degree: it only decides between views that are clear alike.</summary>
    const float WorseAngle = 0.01f;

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
        var stage = OnIce(subject.RinkPosition + velocity * velocity.Length() / (2 * Braking), HeroToBoards);
        var best = OnIce(stage - stage.Normalized() * Distance, ToBoards);
        float clearest = float.MinValue;
        foreach (float degrees in Angles)
        {
            var eye = stage + (subject.RinkForwardHeadingAngle + degrees).RinkHeadingVector() * Distance;
            if (OnIce(eye, ToBoards) != eye) continue;
            float clearance = -WorseAngle * MathF.Abs(degrees);
            for (float time = 0; time < Seconds; time += SecondsBetween)
            {
                var place = Vector2.Lerp(subject.RinkPosition, stage, time / Seconds);
                clearance += MathF.Min(Clearance(eye, place, subject, time), ClearView);
            }
            if (clearance <= clearest) continue;
            best = eye;
            clearest = clearance;
        }
        return best;
    }

    /// <summary>The nearest place that is so far from the boards.</summary>
    static Vector2 OnIce(Vector2 place, float margin)
    {
        float room = RinkConstants.kRinkCornerRadius - margin;
        var inner = Vector2.Clamp(place, -RinkConstants.CornerCenter, RinkConstants.CornerCenter);
        var beyond = place - inner;
        return beyond.Length() <= room ? place : inner + beyond.Normalized() * room;
    }

    /// <summary>The metres between the line of sight and whatever will be nearest to it by then.</summary>
    float Clearance(Vector2 eye, Vector2 place, Player subject, float time)
    {
        float clearance = FromSight(new(0, Maths.Sign(eye.Y) * (RinkConstants.kGoalLineOffset + RinkConstants.kGoalSize.Y / 2)));
        foreach (var player in Match!.StateManager.ActiveRinkPlayers)
            if (player != subject) clearance = MathF.Min(clearance, FromSight(PlaceOf(player)));
        return clearance;

        Vector2 PlaceOf(Player player)
        {
            var now = player.RinkPosition;
            if (player.IsGoalieOrExtra) return now;
            if (player.team != subject.team) return now - new Vector2(0, Leaving * time * Maths.Sign(now.Y));
            var way = place - now;
            return now + way.Normalized() * MathF.Min(Joining * time, MathF.Max(0, way.Length() - Embrace));
        }

        float FromSight(Vector2 other)
        {
            var sight = place - eye;
            float share = Maths.Clamp01(Vector2.Dot(other - eye, sight) / sight.LengthSquared());
            return Vector2.Distance(other, eye + sight * share);
        }
    }
}
