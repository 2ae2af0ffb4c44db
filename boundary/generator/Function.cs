namespace Blueline.Boundary;

/// <summary>One C function of the library.</summary>
/// <param name="Class">Where the SDK offers it, below Nimbar.Native; a plus sign leads into a nested class.</param>
/// <param name="NeedsSetup">False for the functions that set the library up, pump it and end it.</param>
sealed record Function(string Class, bool NeedsSetup, Value Result, List<Value> Parameters)
{
    public string Name => Result.Name;
    public bool HasResult => Result.Type != "void";
    public Value? Error => Parameters.Find(parameter => parameter.Type == "error");

    /// <summary>The parameters that C# sees on either side.</summary>
    public List<Value> Shown => Parameters.FindAll(parameter => parameter != Error && ArrayCountedBy(parameter) is null);

    public Value? ArrayCountedBy(Value parameter) =>
        Parameters.Append(Result).FirstOrDefault(array => array.Length == parameter.Name);
}
