namespace ZazovaZido;

/// <summary>A part of the stadium with an open and a closed look: the gate through which the teams come on and leave.</summary>
public sealed class Openable : Component
{
    public SceneObject?[]? openObjects, closedObjects;

    public void Open() => Show(open: true);
    public void Close() => Show(open: false);

    void Show(bool open)
    {
        foreach (var part in openObjects ?? []) part?.SetActive(open);
        foreach (var part in closedObjects ?? []) part?.SetActive(!open);
    }
}
