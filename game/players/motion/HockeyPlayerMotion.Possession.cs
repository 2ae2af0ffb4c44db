namespace ZazovaZido;

// What changes about a player's body while he carries the puck.
public partial class HockeyPlayerMotion
{
    public const int COLLISION_PLAYER_LAYER_INDEX = (int)Layer.CollisionPlayer;
    public const int COLLISION_POSSESSION_PLAYER_LAYER_INDEX = (int)Layer.CollisionPossessionPlayer;

    /// <summary>For so long a puck that has left a player still passes through him.</summary>
    const float PuckClearsBodySeconds = 1;

    (float Weight, float Seconds)? possessionBlend;
    float? solidAgainAt;

    /// <summary>The solid colliders that a puck bounces off.</summary>
    public List<Collider> Colliders { get; } = [];

    public float PuckPossessionWeight => Model.GetLayerWeight(PUCK_POSSESSION_LOCOMOTION_LAYER);
    public virtual float PuckPossessionBlendInDuration => 0.1f;
    public virtual float PuckPossessionBlendOutDuration => 0.1f;

    public void SetPossession(bool hasPossession)
    {
        possessionBlend = null;
        solidAgainAt = null;
        if (hasPossession) MoveToLayer(COLLISION_POSSESSION_PLAYER_LAYER_INDEX);
        if (!player.playerEnabler.Enabled) return;

        possessionBlend = hasPossession ? (1, PuckPossessionBlendInDuration) : (0, PuckPossessionBlendOutDuration);
        if (!hasPossession && Owner.Layer == COLLISION_POSSESSION_PLAYER_LAYER_INDEX)
            solidAgainAt = Time.Now + PuckClearsBodySeconds;
        UpdatePossession();
    }

    void UpdatePossession()
    {
        if (possessionBlend is var (weight, seconds))
        {
            Model.SetLayerWeight(PUCK_POSSESSION_LOCOMOTION_LAYER,
                Maths.MoveTowards(PuckPossessionWeight, weight, Time.SmoothDelta / seconds));
            if (PuckPossessionWeight == weight) possessionBlend = null;
        }
        if (Time.Now >= solidAgainAt)
        {
            solidAgainAt = null;
            MoveToLayer(COLLISION_PLAYER_LAYER_INDEX);
        }
    }

    void MoveToLayer(int layer)
    {
        Owner.Layer = layer;
        foreach (var collider in Colliders) collider.Owner.Layer = layer;
    }
}
