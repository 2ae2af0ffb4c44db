namespace Blueline.Engine;

/// <summary>Has the renderers that list it drawn once more, with another material, for one camera.</summary>
public sealed class ExtraDraw(string name, Material material, ExtraDraw.Moment moment)
{
    public enum Moment { BeforeOpaque, AfterBlended }

    public string Name => name;
    public Material Material => material;
    public Moment When => moment;

    /// <summary>Without one, every camera draws it.</summary>
    public Camera? Camera;
}
