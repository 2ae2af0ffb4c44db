namespace ZazovaZido;

/// <summary>
/// Faces the hero of a goal or a shootout where he glides to a stop, from where others will hide him least. If he heads for the
/// boards, it waits for him behind the glass.
/// </summary>
public sealed class CameraGoalHero : DramaticCamera
{
    const float ToBoards = 1, BehindGlass = 1.1f, HeroToBoards = 0.4f, Braking = 5;

    /// <summary>Nearer to the red line, benches and gate are where it would stand behind the glass.</summary>
    const float PastBenches = 10;

    /// <summary>How long he is to be seen well, and how often that is looked at.</summary>
    const float Seconds = 1.5f, SecondsBetween = 0.25f;

    /// <summary>In metres a second: mates on their way to him as far as his arms, and the beaten on theirs to centre ice.</summary>
    const float Joining = 3, Embrace = 2, Leaving = 2;

    /// <summary>Degrees off the way he faces, the best first.</summary>
    static readonly float[] Angles = [25, -25, 5, 45, -45, 65, -65, 85, -85, 110, -110, 135, -135];

    /// <summary>
    /// Nobody disturbs who is so far from the line of sight, and what a degree and a metre off the wished view are worth in
    /// such metres: they only decide between views that are clear alike.
    /// </summary>
    const float ClearView = 0.9f, WorseAngle = 0.01f, WorseDistance = 0.2f;

    /// <summary>
    /// If he turns so many degrees away, there is one more cut. It waits until the first shot has lasted so many seconds and he
    /// has no more than so many degrees left to turn, or he would soon turn away again.
    /// </summary>
    const float TurnedAway = 50, ShortestShot = 0.6f, StillToTurn = 20;

    /// <summary>In metres; a cut to nearly the same view would look like a stumble.</summary>
    const float SmallestCut = 2;

    public float Distance = 5.5f, LeastDistance = 2.6f, Height = 1.2f, HeightBehindGlass = 2, LookAtHeight = 1.15f;

    Player? hero;
    float shotSeconds;
    bool hasCut;

    public override void UpdateCamera(float delta)
    {
        if (hero is null) return;
        shotSeconds += delta;
        if (!hasCut && shotSeconds > ShortestShot && HasTurnedAway(hero)) CutToHisFace(hero);
        Frame(Position, hero.Position with { Y = LookAtHeight });
    }

    protected override void WhenEnabled()
    {
        hero = Match!.StateManager.Hero;

        // He swerves before the boards and before others, to where he wishes to go.
        if (hero is null) Frame(View.Position, View.Position + View.Forward);
        else Position = BestEye(hero, hero.Motion.desiredHeadingAngle);
        shotSeconds = 0;
        hasCut = false;
        UpdateCamera(0);
    }

    /// <summary>He faces another way than the lens, and will go on doing so.</summary>
    bool HasTurnedAway(Player subject)
    {
        float heading = subject.RinkForwardHeadingAngle;
        return MathF.Abs(Maths.DeltaAngle(heading, (Position - subject.Position).RinkHeadingAngle())) > TurnedAway
            && MathF.Abs(Maths.DeltaAngle(heading, subject.Motion.desiredHeadingAngle)) < StillToTurn;
    }

    void CutToHisFace(Player subject)
    {
        shotSeconds = 0;
        var eye = BestEye(subject, subject.RinkForwardHeadingAngle);
        if (Vector3.Distance(eye, Position) < SmallestCut) return;
        Position = eye;
        hasCut = true;
    }

    Vector3 BestEye(Player subject, float heading)
    {
        float speed = subject.Motion.CurrentVelocityVector.Length();
        var stage = Boards.Inside(
            subject.RinkPosition + heading.RinkHeadingVector() * (speed * speed / (2 * Braking)), HeroToBoards);

        var best = stage;
        float highest = float.MinValue;
        foreach (float degrees in Angles)
        {
            var eye = stage + (heading + degrees).RinkHeadingVector() * Distance;
            Try(Boards.Inside(eye, ToBoards));
            if (Boards.IsBeyond(eye, ToBoards) && MathF.Abs(eye.Y) > PastBenches) Try(Boards.At(eye, -BehindGlass));
        }
        return best.RinkToWorldVector(Boards.IsBeyond(best, 0) ? HeightBehindGlass : Height);

        void Try(Vector2 eye)
        {
            var way = eye - stage;
            if (way.Length() < LeastDistance) return;
            float worth = -WorseAngle * MathF.Abs(Maths.DeltaAngle(heading, way.RinkHeadingAngle()))
                - WorseDistance * MathF.Abs(way.Length() - Distance);
            for (float time = 0; time < Seconds; time += SecondsBetween)
            {
                var place = Vector2.Lerp(subject.RinkPosition, stage, time / Seconds);
                worth += MathF.Min(Clearance(eye, place, subject, time), ClearView);
            }
            if (worth <= highest) return;
            best = eye;
            highest = worth;
        }
    }

    /// <summary>The metres between the line of sight and whatever will be nearest to it by then.</summary>
    float Clearance(Vector2 eye, Vector2 place, Player subject, float time)
    {
        var net = new Vector2(0, Maths.Sign(eye.Y) * (RinkConstants.kGoalLineOffset + RinkConstants.kGoalSize.Y / 2));
        float clearance = FromSight(net, eye, place);
        foreach (var team in Match!.Teams)
            foreach (var player in team.ActiveRinkPlayers)
                if (player != subject) clearance = MathF.Min(clearance, FromSight(PlaceOf(player), eye, place));
        return clearance;

        Vector2 PlaceOf(Player player)
        {
            var now = player.RinkPosition;
            if (player.IsGoalieOrExtra) return now;
            if (player.team != subject.team) return now - new Vector2(0, Leaving * time * Maths.Sign(now.Y));
            var way = place - now;
            return now + way.Normalized() * MathF.Min(Joining * time, MathF.Max(0, way.Length() - Embrace));
        }
    }
}
