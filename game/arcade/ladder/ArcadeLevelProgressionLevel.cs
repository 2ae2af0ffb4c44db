namespace ZazovaZido;

/// <summary>An opponent or a boss on the ladder's map.</summary>
public sealed class ArcadeLevelProgressionLevel : Component
{
    public required SceneObject LevelUncomplete, LevelComplete, LevelLocked;

    /// <summary>Shown while he can be played; it holds the button.</summary>
    public required SceneObject LevelCurrent;
    public required Button Button;

    /// <summary>A boss has none of these.</summary>
    public Image? Portrait, Crest, TeamColour;
    public Text? Rating;
    public SceneObject? TokenContainer;

    /// <summary>Only a boss can be played to the end and stay unbeaten.</summary>
    public SceneObject? BeatenMark;
    public bool Boss;

    /// <summary>His number among the ladder's opponents, or among its bosses.</summary>
    public int Index;

    /// <summary>Both mark the next match.</summary>
    public required Animator Anim;
    public required SceneObject ChosenMark;

    ArcadeLevelProgression? map;

    public bool Complete { get; private set; }
    public bool Accessible { get; private set; }
    public Vector2 Place => Owner.Rect.Position;

    public void SetParent(ArcadeLevelProgression parent) => map = parent;
    public void SetToken() => TokenContainer?.SetActive(true);

    public void SetPortrait(string name) =>
        Portrait?.Sprite = PlayerCollectionController.Instance!.GetSpriteFromPlayerUniqueName(name);

    /// <summary>Dresses his portrait too. Shirt and ground have one colour, so the ground darkens towards the shirt.</summary>
    public void SetTeam(KitData kit)
    {
        Crest?.Sprite = new(kit.CrestName);
        TeamColour?.Color = kit.BaseColour;
        TeamColour?.LowerColor = Color.Lerp(kit.BaseColour, Color.Black, 0.5f);
        Portrait?.Wear(kit.GetKit2DMaterial());
    }

    public void SetUnComplete()
    {
        Complete = false;
        ShowLook(open: true);
    }

    public void SetAccessible()
    {
        Accessible = true;
        SetUnComplete();
    }

    /// <summary>One open way to him is enough, so this doesn't undo <see cref="SetAccessible"/>.</summary>
    public void SetInaccessible()
    {
        if (!Accessible) ShowLook(open: false);
    }

    public void SetComplete()
    {
        Complete = true;
        Accessible = true;
        ShowLook(open: true);
    }

    public void StartAnimator()
    {
        Anim.Enabled = true;
        ChosenMark.SetActive(true);
    }

    public void StopAnimator()
    {
        Anim.Enabled = false;
        ChosenMark.SetActive(false);
        Owner.Rect.Scale = Vector2.One;
    }

    public void OnPressed() => map?.OnLevelPressed(Index, Boss);

    protected override void Created() => Listen(Button.OnClick, OnPressed);

    void ShowLook(bool open)
    {
        LevelUncomplete.SetActive(!Complete);
        LevelComplete.SetActive(Complete);
        LevelCurrent.SetActive(open);
        LevelLocked.SetActive(!open);
        Portrait?.Color = open ? Color.Black : ArcadeCharacterCard.Greyed;
    }
}
