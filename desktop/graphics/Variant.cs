namespace Blueline.Desktop;

/// <summary>What a shader is compiled for; each flag is defined in its text, in capitals.</summary>
/// <remarks>Where a picture is sampled, a pixel has several samples, and alpha says how many of them a cut-out covers.</remarks>
[Flags]
enum Variant { None = 0, Skinned = 1, Instanced = 2, Blended = 4, High = 8, Mirrored = 16, Overlay = 32, Sampled = 64 }
