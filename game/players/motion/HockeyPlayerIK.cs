namespace ZazovaZido;

/// <summary>Where a player's states want him to look and to reach; handed to the model after each pose.</summary>
public sealed class HockeyPlayerIK : Component
{
    public Vector3 desiredLookAt;
    public float resetLookAtWeight, desiredLookAtWeight;

    public Vector3? desiredLeftHandPosition;
    public Quaternion? desiredLeftHandRotation;
    public float resetLeftHandWeight, desiredLeftHandWeight;

    public Vector3? desiredRightHandPosition;
    public Quaternion? desiredRightHandRotation;
    public float resetRightHandWeight, desiredRightHandWeight;

    /// <summary>Goals then hold for one pass only, and whoever wants one writes it every frame.</summary>
    public bool resetPerFrame;

    public void ResetIK()
    {
        desiredLookAt = Vector3.Zero;
        desiredLookAtWeight = resetLookAtWeight;
        desiredLeftHandPosition = null;
        desiredLeftHandWeight = resetLeftHandWeight;
        desiredRightHandPosition = null;
        desiredRightHandWeight = resetRightHandWeight;
    }

    protected override void Created()
    {
        if (Owner.Get<Animator>() is { } model) Listen(model.OnIKPass, () => HandOver(model.Ik));
    }

    void HandOver(InverseKinematics ik)
    {
        if (!ActiveAndEnabled) return;
        ik.LookAt = desiredLookAt;
        ik.LookAtWeight = desiredLookAtWeight;
        ik.LeftHand = new(desiredLeftHandPosition, desiredLeftHandRotation, desiredLeftHandWeight);
        ik.RightHand = new(desiredRightHandPosition, desiredRightHandRotation, desiredRightHandWeight);
        if (resetPerFrame) ResetIK();
    }
}
