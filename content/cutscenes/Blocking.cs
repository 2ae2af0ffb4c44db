namespace Blueline.Content;

/// <summary>The movements and shots that the intros have in common.</summary>
static class Blocking
{
    public static readonly Vector2 AwayCrease = new(0, 25.6f), HomeCrease = -AwayCrease;

    /// <summary>Along the end boards, high up, with the whole stadium turning in the picture.</summary>
    public static Shot Sweep(float start, float end) =>
        new Shot(start, end, new(9, 9, -28), new(-9, 6.5f, -25)).At(new(0, 5.5f, 4)).Lens(64, 58);

    /// <summary>Up from the ice, looking at roof or sky, until the rink lies below.</summary>
    public static Shot Crane(float start, float end) =>
        new Shot(start, end, new(3, 0.5f, -10), new(-9, 8.5f, -26)).Panning(new(-2, 9, 20), new(3, 4, 6)).Lens(66, 60);

    /// <summary>From behind the visitors' goal, over the glass and down along the stands.</summary>
    public static Shot Dive(float start, float end) =>
        new Shot(start, end, new(-2, 9.5f, 32), new(-10.5f, 4.5f, 19)).Panning(new(0, 8, 0), new(6, 3.5f, -4)).Lens(64, 58);

    public static Shot GateFromTheIce(float start, float end) => new Shot(start, end, new(6.4f, 0.8f, 3.2f), new(0.2f, 1, 3.6f))
        .Panning(new(13.5f, 0.8f, -0.4f), new(6, 0.7f, -1.2f)).Lens(36, 46).CloseUp();

    public static Shot GateAlongTheBoards(float start, float end) =>
        new Shot(start, end, new(7, 1.6f, -5.6f), new(-0.5f, 0.8f, -7))
            .Panning(new(13.5f, 0.9f, 0), new(5.5f, 0.8f, -0.6f)).Lens(34, 38).CloseUp();

    public static Shot FaceToFace(float start, float end) => new Shot(start, end, new(10.2f, 1.1f, 0), new(8.2f, 2, 0))
        .At(new(0, 0.2f, 0)).Lens(40, 42).Settling();

    public static Shot FaceToFaceFromAbove(float start, float end) => new Shot(start, end, new(7, 5.5f, 3), new(8.4f, 1.7f, 0))
        .At(new(0, 0.2f, 0)).Lens(46, 42).Settling();

    extension(Actor actor)
    {
        /// <summary>The visitors' skaters circle in their own half, in single file.</summary>
        public Actor WarmUp(int place) => actor.Lap(0, speed: 7, centre: new(0, 13), radius: 8, degrees: 200 + 28 * place);

        public Actor WaitInTheTunnel(int place) => actor.Stand(0, InTheTunnel(place), Facing.Benches);

        /// <summary>Through the gate in single file, and fanning out towards centre ice.</summary>
        public Actor ComeOut(float at, int place) =>
            actor.Skate(at, 5.5f, InTheTunnel(place), new(11.5f, 0), new(-8, -4.5f + 3.5f * (place % 2)));

        /// <summary>The two lines glide up to each other in a V that opens to the camera, so that nobody hides anybody.</summary>
        public Actor SquareUp(float at, Side side, PlayerPosition position)
        {
            int rank = Math.Min((int)position, 3);
            var place = new Vector2(-2.4f + 1.25f * rank, side.Sign * (2.2f + 0.75f * rank));
            return actor.Glide(at, place, new(0.8f, -side.Sign), speed: 3);
        }
    }

    static Vector2 InTheTunnel(int place) => new(13.6f + 2.2f * place, 0);
}
