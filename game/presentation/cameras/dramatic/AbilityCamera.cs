namespace ZazovaZido;

/// <summary>A camera that is told whose ability begins before it is switched on.</summary>
public abstract class AbilityCamera : DramaticCamera
{
    /// <summary>The places at one distance and height round a skater, by the degrees off a heading.</summary>
    protected readonly record struct Orbit(Player Centre, float Heading, float Distance, float Height)
    {
        public Vector3 At(float degrees) =>
            (Centre.RinkPosition + (Heading + degrees).RinkHeadingVector() * Distance).RinkToWorldVector(Height);
    }

    const float ChestHeight = 1;

    /// <summary>In metres. From behind the boards they and the benches would be all that is seen.</summary>
    const float ToBoards = 0.3f;

    /// <summary>
    /// In metres: nobody disturbs who is so far from the line of sight, and a worse view has to be clearer by so much.
    /// </summary>
    const float ClearView = 1, WorthTurning = 0.1f;

    /// <summary>Who stands right before the lens fills the picture, so he is to be three times as far away.</summary>
    const float NearLens = 0.35f;

    /// <summary>At most so many degrees, or he would be out of the picture.</summary>
    const float NearerFromMiddle = 28;

    public SpecialAbilityStartInfo? SpecialAbilityStartInfo;

    public override Vector3? Focus => SpecialAbilityStartInfo is null ? null : Caster.Position + ChestHeight * Vector3.UnitY;

    protected Player Caster => SpecialAbilityStartInfo!.Player;

    /// <summary>
    /// The degrees at which the lens is on the ice, and the subject is hidden least; none if all of the orbit there is off it.
    /// </summary>
    /// <param name="wished">Its mirror image is as good.</param>
    /// <param name="turns">How many degrees farther round it may be instead, the best first.</param>
    protected float? Clearest(Orbit orbit, Player subject, float wished, ReadOnlySpan<float> turns)
    {
        float? best = null;
        float clearest = float.MinValue;
        foreach (float turn in turns)
        {
            float degrees = wished + Maths.Sign(wished) * turn;
            Try(degrees);
            Try(-degrees);
        }
        return best;

        void Try(float degrees)
        {
            var eye = orbit.At(degrees);
            if (Boards.IsBeyond(eye.WorldToRinkVector(), ToBoards)) return;
            float clearance = Clearance(eye, orbit.Centre, subject);
            if (clearance < clearest + WorthTurning) return;
            best = degrees;
            clearest = clearance;
        }
    }

    /// <summary>In a corner no place on the orbit may be on the ice, and who skates on takes his view along.</summary>
    protected static Vector3 InsideBoards(Vector3 eye) =>
        Boards.Inside(eye.WorldToRinkVector(), ToBoards).RinkToWorldVector(eye.Y);

    /// <summary>Looks past somebody at what is farther away.</summary>
    protected void FramePast(Player nearer, Vector3 eye, Vector3 at)
    {
        eye = InsideBoards(eye);
        var sight = at - eye;
        float heading = Maths.MoveTowardsAngle(
            (nearer.Position - eye).RinkHeadingAngle(), sight.RinkHeadingAngle(), NearerFromMiddle);
        float length = sight.WorldToRinkVector().Length();
        Frame(eye, eye + (heading.RinkHeadingVector() * length).RinkToWorldVector(sight.Y));
    }

    /// <summary>The metres between the line of sight and whoever is nearest to it; none if it is barred.</summary>
    float Clearance(Vector3 eye, Player centre, Player subject)
    {
        if (IsBarred(eye, subject)) return 0;
        Vector2 lens = eye.WorldToRinkVector(), sight = subject.RinkPosition - lens;
        float clearance = ClearView;
        foreach (var team in Match!.Teams)
            foreach (var player in team.ActiveRinkPlayers)
            {
                var place = player.RinkPosition;
                if (player == centre || player == subject || Vector2.Dot(place - lens, sight) < 0) continue;
                clearance = MathF.Min(clearance, FromSight(place, lens, subject.RinkPosition));
                clearance = MathF.Min(clearance, Vector2.Distance(place, lens) * NearLens);
            }
        return clearance;
    }

    /// <summary>By a wall that an ability has raised, or by a net. The lens may also be within it.</summary>
    static bool IsBarred(Vector3 eye, Player subject)
    {
        var chest = subject.Position + ChestHeight * Vector3.UnitY;
        return Physics.Raycast(
            new(chest, eye - chest), Vector3.Distance(chest, eye), out _, Layer.Default.GetLayerMask(), triggers: false);
    }
}
