namespace ZazovaZido;

// Showing the props of an effect, and fading them away.
public abstract partial class SpecialAbilityEffect
{
    const float PropFadeSeconds = 0.5f;

    /// <summary>True while a prop of this effect is fading.</summary>
    public bool FadingOut { get; set; }

    public void EnableRinkUberShaderObject(RinkUberShaderObject prop)
    {
        prop.Owner.SetActive(true);
        FadingOut = false;
    }

    /// <summary>The prop itself fades, so that a replay which hides it ends this.</summary>
    public void DisableRinkUberShaderObjectWithFadeOut(RinkUberShaderObject prop, float delay)
    {
        if (prop.Owner.ActiveSelf) prop.Run(FadeOutThenDisableRinkUberShaderObject(prop, PropFadeSeconds, delay));
    }

    public IEnumerator<Wait> FadeOutThenDisableRinkUberShaderObject(RinkUberShaderObject prop, float duration, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        FadingOut = true;
        prop.SetRenderMode(alpha: true);
        prop.SetDesiredAlpha(1);
        for (float alpha = 1; duration > 0 && alpha > 0;)
        {
            alpha -= Time.Delta / duration;
            prop.SetDesiredAlpha(alpha);
            yield return Wait.NextFrame;
        }
        prop.Owner.SetActive(false);
        FadingOut = false;
    }

    /// <summary>A hidden prop that stays where it is put, whatever the skater does, and goes with the match.</summary>
    protected T CreateProp<T>(Template template) where T : RinkUberShaderObject
    {
        var prop = template.Copy(Match.Owner).Get<T>()!;
        prop.Match = Match;
        PropRecorder.Follow(prop.Owner, Match);
        return prop;
    }
}
