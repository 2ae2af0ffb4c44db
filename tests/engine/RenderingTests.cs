namespace Blueline.Tests;

public sealed class RenderingTests : WorldTest
{
    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(600, 900, false)]
    [InlineData(1280, 720, true)]
    public void WhatIsDrawnAndWhatIsPointedAtAgree(int width, int height, bool orthographic)
    {
        World.Current.ScreenSize = new(width, height);
        var camera = World.Spawn(New("Camera").At(0, 8, -12).Turned(30, 0, 0)).Add(new Camera { Orthographic = orthographic });
        Vector3 rightAndBeyond = new(3, 0, 6), screen = camera.WorldToScreen(rightAndBeyond);

        Assert.True(screen.X > width / 2 && screen.Y > height / 2);
        var drawn = Vector4.Transform(rightAndBeyond, camera.View * camera.Projection);
        Assert.True(Vector2.Distance((drawn.AsVector2() / drawn.W + Vector2.One) / 2 * new Vector2(width, height),
            screen.AsVector2()) < 0.1f);
        var ray = camera.ScreenRay(screen.AsVector2());
        Assert.True(ray.Meets(new(Vector3.UnitY, 0), out float distance));
        Assert.True(Vector3.Distance(ray.At(distance), rightAndBeyond) < 0.01f);
        Assert.True(camera.Sees(new(rightAndBeyond, Vector3.One)));
        Assert.False(camera.Sees(new(new(0, 8, -20), Vector3.One)));
        Assert.False(camera.Sees(new(new(60, 0, 6), Vector3.One)));
    }

    [Fact]
    public void ARenderersOwnMaterialLeavesTheSharedOneAlone()
    {
        var shared = new Material().With("_Alpha", 1);
        MeshRenderer one = new(Mesh.Quad, shared), other = new(Mesh.Quad, shared);

        one.Material.Set("_Alpha", 0.5f);

        Assert.Equal(0.5f, one.Material.GetFloat("_Alpha"));
        Assert.Equal(1, other.SharedMaterial.GetFloat("_Alpha"));
    }

    [Fact]
    public void ACharacterIsMirroredAsAWhole()
    {
        var character = Assets.RequireFile<Model>("Models/Characters/allrounder_1").Instantiate();
        var kit = character.Named("Kit")!.Get<SkinnedMeshRenderer>()!;

        Assert.True(character.Named("Bip001 R Hand")!.Position.X > 0);
        for (int bone = 0; bone < kit.Bones.Length; bone++) Assert.True(kit.BoneMatrix(bone).Translation.Length() < 0.001f);
        var corners = kit.Mesh!.Indices.ToArray().Select(index => kit.Mesh.Vertices[index]).Chunk(3).ToList();
        int facingOut = corners.Count(t =>
            Vector3.Dot(Vector3.Cross(t[1].Position - t[0].Position, t[2].Position - t[0].Position), t[0].Normal) > 0);
        Assert.True(facingOut > corners.Count * 0.9);
    }

    [Fact]
    public void ParticlesRunOnGameTimeAndLeaveTheMatchsDiceAlone()
    {
        ParticleSystem burst = new() { Bursts = [(0, 20)], Duration = 0.1f }, stream = new() { Rate = 30, Loop = true };
        World.Spawn(New("Effect", burst, New("Child", stream)));

        Seconds(0.5f);
        Assert.Equal(20, burst.Count);
        Assert.InRange(stream.Count, 14, 15);

        burst.Stop();
        Time.Scale = 0;
        Seconds(2);
        Assert.Equal(20, burst.Count);

        Time.Scale = 1;
        Seconds(1.1f);
        Assert.False(burst.IsPlaying || stream.IsPlaying);
        Assert.Equal(new Dice(World.Current.Seed).Value, Rng.Value);
    }

    [Fact]
    public void ATrailThatTremblesInSlowMotionHasSmoothEdges()
    {
        var camera = World.Spawn(New("Camera").At(0.3f, 0.2f, -2)).Add(new Camera());
        var trail = new Trail { Width = 1, Seconds = 10, WidthOverLife = Curve.Constant(1) };
        var puck = World.Spawn(New("Puck", trail));
        for (int frame = 0; frame < 60; frame++)
        {
            puck.Position = new(0, frame % 3 * 0.002f, frame * 0.07f);
            Frames(1);
        }

        var edge = trail.MeshFor(camera)!.Vertices.ToArray().Where((_, i) => i % 2 == 0).Select(corner => corner.Position).ToList();
        Assert.All(edge.Zip(edge.Skip(1)), pair => Assert.InRange(Vector3.Distance(pair.First, pair.Second), 0.05f, 0.1f));
    }

    [Fact]
    public void EffectsAreBuiltForDrawingWithoutAllocating()
    {
        var camera = World.Spawn(New("Camera").At(0, 3, -9)).Add(new Camera());
        Renderer[] effects = [new ParticleSystem { Rate = 60, Loop = true }, new Trail()];
        var thing = World.Spawn(New("Effect", [.. effects]));
        World.Current.Draw = () =>
        {
            thing.Position += Vector3.UnitX / 10;
            foreach (var effect in effects) effect.MeshFor(camera);
        };
        Seconds(1);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Seconds(1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.All(effects, effect => Assert.True(effect.MeshFor(camera)!.Indices.Length > 60));
    }
}
