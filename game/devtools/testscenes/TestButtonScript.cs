using TollmarkGames.RateAndShare;

namespace ZazovaZido;

/// <summary>A button that has the game ask for a rating at the next allowed moment, whatever speaks against it.</summary>
public sealed class TestButtonScript : Component
{
    protected override void Created() => Listen(Owner.Get<Button>()!.OnClick, () => RateAndShareManager.Instance?.ForceDisplay());
}
