namespace Blueline.Tests;

public class PlayerGenerationTests : WorldTest
{
    static TeamData AnyTeam => TeamContent.Teams.teams[0];

    [Fact]
    public void EachPlayerOfAMatchShowsHisOwnTileAndHisMeshesGoWithTheMatch()
    {
        var match = Play.InPlay().Players.First().Match;
        var shirts = match.HomeTeam.players.Select(player => player.Owner.Child("Kit_LOD1")!.Get<MeshRenderer>()!).ToList();
        Assert.Equal([0, 1, 2, 3], shirts.Select(shirt => shirt.Overrides().GetFloat(KitOverlay.TileProperty)));
        Assert.Single(shirts.Select(shirt => shirt.SharedMaterial.GetTexture(KitData.kOverlayTexture)).Distinct());

        shirts[0].Mesh!.Release();
        match.Generator!.EndMatch(default, unloadScene: false);
        Assert.All(shirts, shirt => Assert.Equal(0, shirt.Mesh!.Vertices.Length));
    }

    [Fact]
    public void WhatAFileDeclaresToSwingTrailsBehindItsWearer()
    {
        Looks.Register();
        var ninja = World.Spawn(SampleCharacters.Build("Ninja", new("kit_001", Color.White, Color.White, 7, "")));
        Frames();
        var chains = ninja.AllBelow<SpringBones>();
        var atRest = chains.ConvertAll(chain => chain.Root.LocalRotation);
        ninja.Position += new Vector3(0.2f, 0, 0.2f);
        Frames();

        Assert.NotEmpty(chains);
        Assert.All(chains.Zip(atRest), pair => Assert.NotEqual(pair.Second, pair.First.Root.LocalRotation));
    }

    [Theory, InlineData("Li", 10, 60), InlineData("Åström-Featherstonehaugh the Younger", 235, 248)]
    public void ANameStaysInItsTileAndIsSqueezedButNeverStretched(string name, int narrowest, int widest)
    {
        PlayerData[] players = [.. Enumerable.Range(0, 20).Select(i => new PlayerData { LastName = i == 5 ? name : "" })];
        var overlay = new KitOverlay(1024, 4, Style.Typeface, players);
        byte[] pixels = overlay.ToTexture("Overlay", Color.Black).Pixels;
        var inked = Enumerable.Range(608 * 1024, 416 * 1024).Where(i => pixels[i * 4 + 3] > 127).ToList();

        Assert.Equal(new(256, 672, 256, 64), overlay.NameTile(5));
        Assert.All(inked, i => Assert.True(overlay.NameTile(5).Contains(new(i % 1024, i / 1024))));
        Assert.InRange(inked.Max(i => i % 1024) - inked.Min(i => i % 1024), narrowest, widest);
    }

    [Fact]
    public void AMenuCharacterShowsOffNowAndThenAndIsReleasedOnceTheWaveHasHiddenHim()
    {
        Catalog.Register();
        var camera = new Camera();
        var generator = MenuCharacters.Generator(camera);
        var stage = World.Spawn(New("Stage", generator.Owner, New("Camera", camera).At(0, 1, -6)));
        generator.Dress(AnyTeam, AnyTeam.HomeKit!);
        var alive = new AliveHelper();
        var character = generator.Stand(AnyTeam.PlayerData[1], 1, stage, alive).Owner;
        var skin = character.Child("Skin")!.Get<MeshRenderer>()!;
        Assert.Equal((true, 2), (alive.IsAlive, skin.ExtraDraws.Count));

        Seconds(9.9f);
        var animator = character.Get<Animator>()!;
        Assert.Equal((false, 0), (alive.IsAlive, skin.ExtraDraws.Count));
        Assert.EndsWith(".Idle", animator.CurrentPath());
        for (int second = 0; second < 51 && animator.CurrentPath().EndsWith(".Idle"); second++) Seconds(1);
        Assert.EndsWith(".Spot", animator.CurrentPath());

        generator.HidePlayerWithFXThenDestroy(character);
        Seconds(0.3f);
        Assert.False(character.IsDestroyed);
        Seconds(0.3f);
        Assert.Equal((true, 0), (character.IsDestroyed, skin.Mesh!.Vertices.Length));
    }
}
