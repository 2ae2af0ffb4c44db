namespace ZazovaZido;

// Whom the human steers, and the rings and the arrow that tell him so.
public sealed partial class HumanGameControls
{
    const float MarkerShrinksFrom = 3, MarkerShrinksOver = 20.13f, Horizon = 200;
    const float LargestMarker = 2, MarkerShrinksBy = 1.5f;

    ObjectHighlighter offscreenMarker = null!;
    SeenPlayer steeredAsSeen;

    internal SeenPlayer SteeredAsSeen => steeredAsSeen;

    public bool IsPlayerHighlightOnscreen =>
        Controlled?.HighlightRenderer is not { } ring || Match.Stadium.camera is not { } camera || camera.Sees(ring.WorldBounds);

    /// <summary>Null is nobody. A skater who is under an opponent's spell can't be taken over.</summary>
    public void SelectPlayer(Player? player)
    {
        if (player == Controlled || player is { IsHeld: true }) return;
        Controlled?.HighlightPlayer(Mode == InputMode.InPlay, TeamCircleTint, onlyHuman: true);
        HumanController.ControlledPlayer = player;
        steeredAsSeen.Show(player);
        OnHumanControlledPlayerChange.Raise();
        player?.HighlightPlayer(true, TintOf(player), onlyHuman: true);
    }

    void Switch(Player from)
    {
        SelectPlayer(chase.Switch(from));
        steeredAsSeen = new(Controlled);
    }

    protected override void LateStep()
    {
        Controlled?.HighlightPlayer(true, TintOf(Controlled), onlyHuman: true);
        bool offscreen = !IsPlayerHighlightOnscreen && !Match.Presenter.IsDramatic;
        if (offscreen) PlaceMarker(Controlled!, Match.Stadium.camera!);
        offscreenMarker.Owner.SetActive(offscreen);
    }

    Color TintOf(Player player) => player == Match.PossessionPlayer ? PossessionCircleTint : NonPossessionCircleTint;

    void UpdateTeamPlayerHighlights(bool shown)
    {
        foreach (var player in Team.ActiveRinkPlayers)
            if (player != Controlled) player.HighlightPlayer(shown, TeamCircleTint, onlyHuman: true);
    }

    /// <summary>
    /// On the ice where the way from the middle of the view to the skater leaves the picture, the smaller the farther he is.
    /// </summary>
    void PlaceMarker(Player skater, Camera camera)
    {
        var centre = SeenOnIce(camera, 0.5f, 0.5f);
        var way = skater.RinkPosition - centre;
        ReadOnlySpan<Vector2> corners =
            [SeenOnIce(camera, 0, 1), SeenOnIce(camera, 1, 1), SeenOnIce(camera, 1, 0), SeenOnIce(camera, 0, 0)];
        float share = 1;
        for (int i = 0; i < corners.Length; i++)
        {
            var edge = corners[(i + 1) % corners.Length] - corners[i];
            float crossing = Vector2.Cross(corners[i] - centre, edge) / Vector2.Cross(way, edge);
            if (crossing > 0 && crossing < share) share = crossing;
        }

        float size =
            LargestMarker - MarkerShrinksBy * Maths.Clamp01((way.Length() * (1 - share) - MarkerShrinksFrom) / MarkerShrinksOver);
        offscreenMarker.Owner.SetLocalPose((centre + way * share).RinkToWorldVector(), Rotations.Yaw(way.RinkHeadingAngle()));
        offscreenMarker.Owner.LocalScale = new(size);
        offscreenMarker.tint = TintOf(skater);
    }

    /// <summary>A low camera's upper corners never meet the ice; they count as far away.</summary>
    static Vector2 SeenOnIce(Camera camera, float x, float y)
    {
        var ray = camera.ViewportRay(new(x, y));
        return ray.At(ray.Meets(new(Vector3.UnitY, 0), out float distance) ? distance : Horizon).WorldToRinkVector();
    }
}
