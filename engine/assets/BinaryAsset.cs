namespace Blueline.Engine;

/// <summary>The bytes of a file that the game reads itself.</summary>
public sealed record BinaryAsset(string Name, byte[] Bytes) : IFileAsset<BinaryAsset>
{
    public static string[] Extensions => [".bytes"];

    public static BinaryAsset Read(string name, string path) => new(name, File.ReadAllBytes(path));
}
