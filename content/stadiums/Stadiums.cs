namespace Blueline.Content;

/// <summary>The stadium scenes.</summary>
public static class Stadiums
{
    public static readonly string[] Names = [.. StadiumLook.All.Select(look => look.Scene)];

    public static void Register()
    {
        foreach (var look in StadiumLook.All)
            Assets.AddScene(look.Scene, () => [new StadiumScenery(look).Dress(StadiumTemplate.Build()).Owner]);
    }
}
