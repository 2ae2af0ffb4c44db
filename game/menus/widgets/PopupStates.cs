namespace ZazovaZido;

/// <summary>The states of a popup's animator. It opens by itself; playing the other state closes and hides it.</summary>
public static class PopupStates
{
    public const string In = "Anim_IN", Out = "Anim_OUT";
}
