using static ZazovaZido.CharacterShadow;

namespace Blueline.Content;

/// <summary>Says what shadows characters throw in its stadium.</summary>
sealed class StadiumShadows : Component
{
    public bool IsDay = true;

    static Template Blob => new(() => Shadow(keepsHeading: false, alpha: 0.45f).Turned(90, 0, 0));
    static Template Star => new(() => Shadow(keepsHeading: true, alpha: 0.44f));

    CharacterShadow Caster => field ??= new();

    public static void Register() => Assets.Add(kShadowShader, Material.GroundShadow);

    /// <summary>Gives a character the shadow of the present stadium; outside one, that of daylight.</summary>
    public static void AddTo(SceneObject character, IEnumerable<SceneObject> solidParts)
    {
        var stadium = World.Find<StadiumShadows>() ?? new();

        // Even a software renderer can afford projected shadows, because it throws them with the coarsest meshes.
        stadium.Caster.AddCharacterShadow(character, solidParts, character.Child(PlayerBones.Root)!,
            DevicePerformance.PerformanceHigh, stadium.IsDay, Blob, Star, followHips: true);
    }

    static SceneObject Shadow(bool keepsHeading, float alpha)
    {
        var material = new Material("BlobShadow") { Blend = Blend.Alpha, TwoSided = true, Order = Material.DecalOrder - 1 };
        material.With("_KeepsHeading", keepsHeading ? 1 : 0).With("_Alpha", alpha);
        return New(BlobName, new MeshRenderer { SharedMaterials = [material], LocalBounds = new(Vector3.Zero, new(2.2f)) });
    }
}
