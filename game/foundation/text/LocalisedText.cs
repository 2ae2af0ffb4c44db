namespace ZazovaZido;

/// <summary>
/// Keeps the text of its object on a term: in the present language, and filled from the nearest parameters above it.
/// </summary>
public sealed class LocalisedText(string term) : Component
{
    string? language;

    /// <summary>May edit each translation before it is shown.</summary>
    public Func<string, string>? Edit;

    public string Term
    {
        get;
        set
        {
            field = value;
            Translate();
        }
    } = term;

    public void Translate()
    {
        var text = Owner.Get<Text>() ?? throw new ContentException($"{Owner.Path} has a term but no text.");
        string words = Owner.Above<LocalisationParams>()?.Translate(Term, text.Rich) ?? Localisation.Get(Term);
        text.Value = Edit?.Invoke(words) ?? words;
        language = Localisation.CurrentLanguage;
    }

    /// <summary>Catches up with a change of language that came while it was hidden.</summary>
    protected override void WhenEnabled()
    {
        if (language != Localisation.CurrentLanguage) Translate();
    }
}
