namespace Blueline.Engine;

/// <summary>An asset that is read from one file of the assets folder and never changed afterwards.</summary>
public interface IFileAsset<TSelf> where TSelf : class, IFileAsset<TSelf>
{
    /// <summary>The file endings that are tried, with their dots.</summary>
    static abstract string[] Extensions { get; }

    static abstract TSelf Read(string name, string path);
}
