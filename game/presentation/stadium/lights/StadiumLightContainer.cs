namespace ZazovaZido;

/// <summary>The place of one light of a group.</summary>
public sealed class StadiumLightContainer : Component
{
    public StadiumLightBase? Light { get; private set; }

    public void InstantiateLight(Template template) => Light = template.Copy(Owner).Get<StadiumLightBase>();
    public void Setup(Match match) => Light?.Setup(match);
    public void UpdateLightContainer() => Light?.UpdateLight();
    public void SetLightColor(Color color) => Light?.SetLightColor(color);

    /// <summary>Only a light of a class derived from the type goes out, not one of the type itself.</summary>
    public void DisableLightOfType(Type type)
    {
        if (Light?.GetType().IsSubclassOf(type) == true) Light.Owner.SetActive(false);
    }
}
