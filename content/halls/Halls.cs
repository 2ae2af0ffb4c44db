/*
 * Registers one scene for each hall look, with a factory that dresses the stadium template in that
 * look.
 */
namespace Blueline.Content;

/// <summary>The stadium scenes.</summary>
public static class Halls
{
    public static readonly string[] Names = [.. HallLook.All.Select(look => look.Scene)];

    public static void Register()
    {
        foreach (var look in HallLook.All)
            Assets.AddScene(look.Scene, () => [new HallScenery(look).Dress(StadiumTemplate.Build()).Owner]);
    }
}
