namespace ZazovaZido;

/// <summary>What the loading screen tells the scene that waits behind it.</summary>
public sealed class Loading
{
    readonly Event onHide = new();

    public static Event OnLoadingScreenHide => World.Shared<Loading>().onHide;
}
