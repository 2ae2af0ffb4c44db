namespace ZazovaZido;

/// <summary>Gives a screen its characters in the round, and lets them come and go in a wave of light.</summary>
public sealed class MenuPlayerGenerator : Component
{
    public const string WaveValue = "_WaveValue", FillValue = "_FillValue";

    /// <summary>The wave runs between a character's feet and this height in his own space.</summary>
    const float WaveHeight = 3;

    public required PlayerGenerator PlayerGenerator, GoaliePlayerGenerator;
    public required TeamGenerator TeamGenerator;
    public required Camera Camera3D;

    /// <summary>The light at the wave's height, and what hides the character above it.</summary>
    public required Template RevealWaveFX, RevealStencilFillFX;
    public Texture? ReflectCubemap;

    /// <summary>Characters who are made from now on wear this team's kit, and the number and name of their place in it.</summary>
    public void Dress(TeamData team, KitData kit) => TeamGenerator.Redress(team, kit);

    /// <summary>A character who is there at once, facing the way that his spot does.</summary>
    /// <param name="index">His place in the team that was dressed.</param>
    /// <param name="skin">In place of the one that the user has equipped.</param>
    public MenuPlayer Build(PlayerData player, int index, SceneObject spot, PlayerCollectionController.SkinType? skin = null)
    {
        var generator = player.position == PlayerPosition.GoalieOrExtra ? GoaliePlayerGenerator : PlayerGenerator;
        generator.ReflectYPlane = spot.Position.Y;
        var character = generator.GeneratePrefab(player, index,
            TeamGenerator.GeneratedKitMaterials, TeamGenerator.GeneratedPadMaterials, ReflectCubemap, spot, skin);
        character.Below<BoneOffset>()?.OffsetScale = 1;

        // Club players share their looks, and have no idle of their own.
        var menuPlayer = character.Get<MenuPlayer>()!;
        if (player is HockeyPlayerData own && own.UniqueName == own.Look) menuPlayer.playerData = own;
        character.SetActive(true);
        return menuPlayer;
    }

    /// <summary>A character who faces the camera and is revealed by the wave.</summary>
    public MenuPlayer Stand(PlayerData player, int index, SceneObject spot, AliveHelper? alive = null)
    {
        var menuPlayer = Build(player, index, spot);
        menuPlayer.Owner.Rotation = Rotations.Look((Camera3D.Owner.Position - spot.Position) with { Y = 0 });
        RevealPlayerWithFX(menuPlayer.Owner, alive);
        return menuPlayer;
    }

    public void RevealPlayerWithFX(SceneObject character, AliveHelper? alive = null) =>
        Run(RevealPlayerWithFXCoroutine(character, alive));

    public void HidePlayerWithFXThenDestroy(SceneObject character, AliveHelper? alive = null) =>
        Run(HideThenDestroy(character, alive));

    public IEnumerator<Wait> RevealPlayerWithFXCoroutine(SceneObject character, AliveHelper? alive = null) =>
        PlayerRevealCoroutine(character, up: true, alive);

    public IEnumerator<Wait> HidePlayerWithFXCoroutine(SceneObject character, AliveHelper? alive = null) =>
        PlayerRevealCoroutine(character, up: false, alive);

    IEnumerator<Wait> HideThenDestroy(SceneObject character, AliveHelper? alive)
    {
        yield return Wait.For(HidePlayerWithFXCoroutine(character, alive));
        character.DestroyNow();
    }

    IEnumerator<Wait> PlayerRevealCoroutine(SceneObject character, bool up, AliveHelper? alive)
    {
        alive?.IsAlive = true;
        float feet = character.Position.Y, top = character.TransformPoint(Vector3.UnitY * WaveHeight).Y;
        var height = new Curve(new(0, up ? feet : top), new(1, up ? top : feet));
        var wave = StartEffect(RevealWaveFX, character, WaveValue, height);
        StartEffect(RevealStencilFillFX, character, FillValue, height);
        yield return Wait.Seconds(wave.Duration);
        alive?.IsAlive = false;
    }

    FXRenderer StartEffect(Template template, SceneObject character, string track, Curve height)
    {
        var effect = FXRenderer.InstantiateEffect(template, Camera3D, character);
        effect.ParameterTracks[track].FloatValue = height;
        effect.Owner.SetActive(true);
        return effect;
    }
}
