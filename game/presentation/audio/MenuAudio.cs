namespace ZazovaZido;

/// <summary>Answers every move and press in a menu.</summary>
public sealed class MenuAudio : Component
{
    public required AudioSource Move, Press, Back;

    protected override void Created()
    {
        Listen(UiInput.Current.OnMoved, () => Move.Play());
        Listen(UiInput.Current.OnConfirmed, () => Press.Play());
        Listen(UiInput.Current.OnLeft, () => Back.Play());
    }
}
