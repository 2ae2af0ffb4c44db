using System.Text.Json;

namespace Blueline.Content;

/// <summary>Where lights, front rows and scoreboards are in one stadium, as art/stadiums/layout.py writes it.</summary>
/// <param name="Floodlights">The white lamps that light the ice.</param>
/// <param name="Beams">Mounts of moving spotlights, high round the rink.</param>
/// <param name="CrowdBeams">Mounts from which the stands are lit.</param>
/// <param name="Perimeter">Coloured lamps round the rim.</param>
public sealed record StadiumPlan(
    Vector3[] Floodlights, Vector3[] Beams, Vector3[] CrowdBeams, Vector3[] Perimeter,
    StadiumPlan.Block[] FrontBlocks, StadiumPlan.Face[] Scoreboards) : IFileAsset<StadiumPlan>
{
    /// <summary>Straight rows near the ice, from the middle of the lowest; the heading leads up the steps.</summary>
    public sealed record Block(Vector3 Middle, float Heading, float Width, float StepDepth, float StepHeight, int StepCount);

    /// <summary>An upright picture, and the heading of one who looks straight at it.</summary>
    public sealed record Face(Vector3 Middle, float Heading, float Width);

    public static string[] Extensions => [".json"];

    public static StadiumPlan Read(string name, string path) =>
        JsonSerializer.Deserialize(File.ReadAllBytes(path), TableJson.Default.StadiumPlan)
        ?? throw new JsonException("it is empty.");
}
