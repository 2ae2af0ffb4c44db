namespace ZazovaZido;

/// <summary>Shows a notice in place of a list that shows nothing.</summary>
public sealed class ShownWhileEmpty : Component
{
    public required SceneObject List, Notice;

    protected override void LateStep()
    {
        bool isEmpty = true;
        for (int i = 0; i < List.Children.Count; i++) isEmpty &= !List.Children[i].ActiveSelf;
        Notice.SetActive(isEmpty);
    }
}
