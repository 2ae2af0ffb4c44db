namespace Blueline.Tests;

public class PhysicsTests : WorldTest
{
    sealed class Witness(List<string> heard) : Component
    {
        public Action<Collider>? OnEnter;

        protected override void ContactBegan(in Contact contact) => heard.Add("hit " + contact.Other.Owner.Name);
        protected override void TriggerLeft(Collider other) => heard.Add("leave " + other.Owner.Name);

        protected override void TriggerEntered(Collider other)
        {
            heard.Add("enter " + other.Owner.Name);
            OnEnter?.Invoke(other);
        }
    }

    readonly List<string> heard = [];

    public PhysicsTests() => Physics.SetLayersCollide(0, 0, true);

    Body Ball(float speed) => World.Spawn(New("Ball", new Body { UseGravity = false, Velocity = new(0, 0, speed) },
        new SphereCollider { Radius = 0.035f, Bounce = 0.6f }, new Witness(heard))).Get<Body>()!;

    Body Skater(float x) => World.Spawn(New("Skater", new Body { IsUpright = true },
        new CapsuleCollider { Radius = 0.45f, Height = 1.9f, Center = new(0, 0.95f, 0) }, new Witness(heard)).At(x, 0, 0))
            .Get<Body>()!;

    static Collider Sheet(string name, float z, bool trigger = false, float thickness = 0.01f) =>
        World.Spawn(New(name, new BoxCollider { Size = new(9, 9, thickness), IsTrigger = trigger, Bounce = 0.6f }).At(0, 0, z))
            .Get<Collider>()!;

    [Fact]
    public void AFastBallMeetsEverythingOnItsWayInOrderAndBouncesWithinOneStep()
    {
        Sheet("Wall", 0.7f);
        Sheet("Second", 0.4f, trigger: true);
        Sheet("First", 0.2f, trigger: true);
        var ball = Ball(48);
        Frames();
        Assert.Equal(["enter First", "leave First", "enter Second", "leave Second", "hit Wall"], heard);
        Assert.Equal(-48 * 0.6f, ball.Velocity.Z, 0.01f);
    }

    [Fact]
    public void ABallTurnedByAVolumeNeverReachesTheOneBehindIt()
    {
        Sheet("Goalie", 0.2f, trigger: true);
        Sheet("Goal", 0.4f, trigger: true);
        var ball = Ball(48);
        ball.Owner.Get<Witness>()!.OnEnter = _ => ball.Velocity = new(0, 0, -5);
        Frames(3);
        Assert.Equal(["enter Goalie", "leave Goalie"], heard);
    }

    [Fact]
    public void AnIgnoredPairPassesUntilThatIsUndone()
    {
        var wall = Sheet("Wall", 0.5f);
        var ball = Ball(48);
        Physics.IgnoreCollision(wall, ball.Owner.Get<Collider>()!);
        Frames();
        Assert.Empty(heard);
        Physics.IgnoreCollision(wall, ball.Owner.Get<Collider>()!, false);
        ball.Velocity *= -1;
        Frames();
        Assert.Equal(["hit Wall"], heard);
    }

    [Fact]
    public void ACarriedBallEntersAVolumeSwitchedOnAroundItAndLeavesWhenItIsSwitchedOff()
    {
        Ball(48).IsKinematic = true;
        var volume = Sheet("Zone", 0, trigger: true, thickness: 1);
        Frames(2);
        volume.Enabled = false;
        Frames(2);
        Assert.Equal(["enter Zone", "leave Zone"], heard);
    }

    [Fact]
    public void SkatersPressedAgainstAWallAndEachOtherComeToRestWithoutShaking()
    {
        Sheet("Wall", 1, thickness: 1);
        var left = Skater(-0.3f);
        var right = Skater(0.3f);
        for (int frame = 0; frame < 60; frame++)
        {
            left.Owner.Position += new Vector3(0.1f, 0, 0.15f);
            right.Owner.Position += new Vector3(-0.1f, 0, 0.15f);
            Frames();
            Assert.Equal(0, Vector3.Distance(new(-0.45f, 0, 0.05f), left.Owner.Position), 0.002f);
        }
        Assert.Equal(["hit Skater", "hit Skater", "hit Wall", "hit Wall"], heard);
    }

    [Fact]
    public void RaysGiveTheNearestHitsAndSkipTheShapeTheyStartIn()
    {
        foreach (float z in (float[])[3, 0, 1, 2]) Sheet($"At {z}", z, trigger: z == 1, thickness: 0.2f);
        var hits = new RayHit[2];
        Assert.Equal(2, Physics.RaycastAll(new(Vector3.Zero, Vector3.UnitZ), 10, hits));
        Assert.Equal(["At 1", "At 2"], hits.Select(hit => hit.Collider.Owner.Name));
        Assert.True(Physics.Raycast(new(Vector3.Zero, Vector3.UnitZ), 10, out var solid, triggers: false));
        Assert.Equal((1.9f, -Vector3.UnitZ), (MathF.Round(solid.Distance, 3), solid.Normal));
    }

    [Fact]
    public void AVolumeHearsABallLeaveWhenItIsSwitchedOffAndEnterAgainWhenItIsBack()
    {
        Sheet("Zone", 0, trigger: true, thickness: 1).Owner.Add(new Witness(heard));
        var ball = Ball(0);
        ball.Owner.Get<Witness>()!.Remove();
        foreach (bool active in (bool[])[true, false, true])
        {
            ball.Owner.SetActive(active);
            Frames();
        }
        Assert.Equal(["enter Ball", "leave Ball", "enter Ball"], heard);
    }

    [Fact]
    public void AVolumeThatAListenerHasJustIgnoredIsNotEntered()
    {
        Sheet("First", 0, trigger: true, thickness: 1);
        var second = Sheet("Second", 0, trigger: true, thickness: 1);
        var ball = Ball(0);
        ball.Owner.Get<Witness>()!.OnEnter = _ => Physics.IgnoreCollision(second, ball.Owner.Get<Collider>()!);
        Frames();
        Assert.Equal(["enter First"], heard);
    }
}
