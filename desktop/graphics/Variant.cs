namespace Blueline.Desktop;

/// <summary>What a shader is compiled for; each flag is defined in its text, in capitals.</summary>
/// <remarks>A sampled picture has several samples a pixel, of which a material that is cut out covers a share.</remarks>
[Flags]
enum Variant { None = 0, Skinned = 1, Instanced = 2, Blended = 4, High = 8, Mirrored = 16, Overlay = 32, Sampled = 64 }
