using System.Text.Json.Serialization;

namespace Blueline.Platform;

/// <summary>Somebody who plays on this computer. There is one object for each.</summary>
public sealed class User
{
    public required string Id { get; init; }

    /// <summary>The name given at a login; a guest has a stand-in.</summary>
    [JsonInclude]
    public string Name { get; internal set; } = "";

    /// <summary>The name that the player chose to be known by; empty until then.</summary>
    [JsonInclude]
    public string GamerName { get; internal set; } = "";

    /// <summary>What other users see.</summary>
    [JsonIgnore]
    public string ShownName => GamerName is "" ? Name : GamerName;
}
