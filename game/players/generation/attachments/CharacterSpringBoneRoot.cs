namespace ZazovaZido;

/// <summary>Tells the swinging chain on its object, by name, which colliders of its own body it must stay out of.</summary>
public sealed class CharacterSpringBoneRoot : Component, ICopiable
{
    /// <summary>The bone at or above this one below which the colliders are.</summary>
    public required string RootBoneName;
    public string[] ColliderBoneNames = [];

    public Component Copy(Func<SceneObject, SceneObject> counterpart) =>
        new CharacterSpringBoneRoot { RootBoneName = RootBoneName, ColliderBoneNames = ColliderBoneNames };

    protected override void Started()
    {
        var root = Owner;
        while (root is not null && root.Name != RootBoneName) root = root.Parent;
        if (root is null || Owner.Get<SpringBones>() is not { } chain)
            throw new ContentException($"The {this} needs a swinging chain, and a bone \"{RootBoneName}\" at or above it.");

        var balls = root.AllBelow<SpringBoneCollider>();
        chain.Colliders =
            [.. ColliderBoneNames.Select(name => balls.Find(ball => ball.Owner.Name == name)).OfType<SpringBoneCollider>()];
    }
}
