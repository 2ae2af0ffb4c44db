namespace Blueline.Engine;

/// <summary>A component that comes along when its object is copied out of a model.</summary>
public interface ICopiable
{
    /// <summary>A fresh component with the same settings.</summary>
    /// <param name="counterpart">Gives the copy of an object that is copied too, and any other object itself.</param>
    Component Copy(Func<SceneObject, SceneObject> counterpart);
}
