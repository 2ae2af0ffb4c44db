namespace Blueline.Engine;

public sealed partial class Animator
{
    HashSet<int>? missed;

    public bool GetBool(int hash) => Value(hash) != 0;
    public int GetInt(int hash) => (int)Value(hash);
    public float GetFloat(int hash) => (float)Value(hash);
    public void SetBool(int hash, bool value) => Value(hash) = value ? 1 : 0;
    public void SetInt(int hash, int value) => Value(hash) = value;
    public void SetFloat(int hash, float value) => Value(hash) = value;

    /// <summary>A trigger stays set until a transition uses it or it is reset.</summary>
    public void SetTrigger(int hash) => SetBool(hash, true);
    public void ResetTrigger(int hash) => SetBool(hash, false);

    public bool GetBool(string name) => GetBool(Hash(name));
    public int GetInt(string name) => GetInt(Hash(name));
    public float GetFloat(string name) => GetFloat(Hash(name));
    public void SetBool(string name, bool value) => SetBool(Hash(name), value);
    public void SetInt(string name, int value) => SetInt(Hash(name), value);
    public void SetFloat(string name, float value) => SetFloat(Hash(name), value);
    public void SetTrigger(string name) => SetTrigger(Hash(name));
    public void ResetTrigger(string name) => ResetTrigger(Hash(name));

    double nowhere;

    ref double Value(int hash)
    {
        if (Graph.Parameters.Find(hash) is { } parameter) return ref parameter.Value;
        ReportMissing("parameter", hash);
        nowhere = 0;
        return ref nowhere;
    }

    // Once for each name, because most are asked for in every frame.
    void ReportMissing(string kind, int hash)
    {
        missed ??= [];
        if (missed.Add(hash)) Log.Error($"The {this} has no {kind} \"{Names.GetValueOrDefault(hash)}\" in its graph.");
    }
}
