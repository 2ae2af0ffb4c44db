namespace ZazovaZido;

/// <summary>The name of the steered skater, which follows him just below his ring.</summary>
public sealed class ControlledPlayerName : Component
{
    const float RingRadius = 1;

    public required SceneObject Tag;
    public required Text Name;

    HumanGameControls controls = null!;

    protected override void Created() => controls = Owner.Above<HumanGameControls>()!;

    protected override void LateStep()
    {
        var skater = controls.HumanController.ControlledPlayer;
        var camera = controls.Match.Stadium.camera;
        Tag.SetActive(skater is not null && camera is not null && controls.IsPlayerHighlightOnscreen);
        if (!Tag.ActiveSelf) return;
        var nearEdge = skater!.RinkPosition - camera!.Owner.Forward.WorldToRinkVector().Normalized() * RingRadius;
        Name.Value = skater.playerData.CallName;
        Tag.Rect.MoveToScreenPoint(camera.WorldToScreen(nearEdge.RinkToWorldVector()).AsVector2());
    }
}
