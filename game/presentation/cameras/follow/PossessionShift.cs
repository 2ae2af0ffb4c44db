namespace ZazovaZido;

/// <summary>Draws the followed point back towards the human's own end while the computer has the puck, or had it last.</summary>
public sealed class PossessionShift
{
    public float possessionOffsetSpeed = 1;

    /// <summary>Metres, along the rink.</summary>
    public Curve possessionOffsetCurve = Curve.Constant(12);

    Player? lastCarrier;
    float amount;

    /// <summary>Between two computers the view is the home side's.</summary>
    public Vector3 Apply(Match match, Vector3 target, float forwardZ)
    {
        lastCarrier = match.PossessionPlayer ?? lastCarrier;
        amount = Maths.MoveTowards(amount, lastCarrier?.team == match.AITeam ? 1 : 0, possessionOffsetSpeed * Time.Delta);
        return target with { Z = target.Z - possessionOffsetCurve.Evaluate(target.Z * forwardZ) * forwardZ * amount };
    }
}
