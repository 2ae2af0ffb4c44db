namespace Blueline.Content;

/// <summary>The stadium scenes.</summary>
public static class Halls
{
    public static readonly string[] Names = ["stadium_01"];

    public static void Register()
    {
        foreach (string name in Names) Assets.AddScene(name, () => [StadiumTemplate.Build().Owner]);
    }
}
