namespace Blueline.Engine;

/// <summary>A small scene apart: what is below its object is seen by the cameras below it, which see nothing else.</summary>
public sealed class Diorama : Component
{
    /// <summary>A disabled one, so that it lights nothing else. Without it, the light of the world falls here too.</summary>
    public Light? Light;

    /// <summary>The diorama in which something stands, if any.</summary>
    public static Diorama? Around(Component part) => World.Running<Diorama>() is [] ? null : part.Owner.Above<Diorama>();
}
