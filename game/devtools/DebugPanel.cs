namespace ZazovaZido;

/// <summary>
/// Offers the developers' options, a category at a time, over whatever is on the screen. Game time stands while it is open. It
/// exists only once the platform has granted debug access.
/// </summary>
public sealed class DebugPanel : Singleton<DebugPanel>
{
    public const string TemplateName = "DebugPanel";

    const string Pause = "DebuggerPause";

    /// <summary>Asked for once a run; an empty one is not.</summary>
    public string EntryCode = "";
    public required SceneObject Page, CodePage, Rows;
    public required Chooser Categories;
    public required TextField CodeField;
    public required Template RowPrefab;

    /// <summary>Objects whose members are offered; see <see cref="DebugOption"/>.</summary>
    public readonly List<object> OptionContainers = [SROptions.Current];

    List<DebugOption> options = [];
    bool knowsCode;

    public bool IsOpen => Page.ActiveSelf || CodePage.ActiveSelf;

    /// <summary>It takes the back key before the screens below it.</summary>
    protected override StepOrder Order => StepOrder.Services;

    public void Show(bool requireEntryCode)
    {
        TimescaleStack.SetTimescale(Pause, 0);
        if (requireEntryCode && EntryCode != "" && !knowsCode) AskForCode();
        else ShowOptions();
    }

    public void Hide()
    {
        Page.SetActive(false);
        CodePage.SetActive(false);
        TimescaleStack.UnsetTimescale(Pause);
    }

    protected override void Established()
    {
        Listen(Categories.OnChanged, index => ShowCategory(Categories.Options[index]));
        Listen(CodeField.OnEndEdit, CheckCode);
    }

    protected override void Step()
    {
        if (IsOpen && BackKey.Take()) Hide();
    }

    void AskForCode()
    {
        CodePage.SetActive(true);
        CodeField.Value = "";
        CodeField.BeginEditing();
    }

    void CheckCode(string written)
    {
        CodeField.Value = "";
        knowsCode = written == EntryCode;
        if (knowsCode) ShowOptions();
    }

    void ShowOptions()
    {
        CodePage.SetActive(false);
        Page.SetActive(true);
        options = DebugOption.ListOf(OptionContainers);
        string? last = Categories.Options.ElementAtOrDefault(Categories.Index);
        List<string> names = [.. options.Select(option => option.Category).Distinct()];
        Categories.Fill(names, Math.Max(0, names.FindIndex(name => name == last)));
    }

    void ShowCategory(string category)
    {
        while (Rows.Children is [.., var row]) row.DestroyNow();
        foreach (var option in options.Where(option => option.Category == category))
            RowPrefab.Copy(Rows).Get<DebugOptionRow>()!.Show(option);
    }
}
