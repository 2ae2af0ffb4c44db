using System.Text.Json.Serialization;

namespace Blueline.Platform;

/// <summary>Somebody who plays on this computer. There is one object for each.</summary>
public sealed class User
{
    [Export("nbCloudUser_getUserID")]
    public required string Id { get; init; }

    /// <summary>The name given at a login; a guest has a stand-in.</summary>
    [JsonInclude, Export("nbCloudUser_getUserName")]
    public string Name { get; internal set; } = "";

    /// <summary>The name that the player chose to be known by; empty until then.</summary>
    [JsonInclude, Export("nbCloudUser_getGamerName")]
    public string GamerName { get; internal set; } = "";

    /// <summary>The ID of the user whose game was open when this one began. None for the first.</summary>
    [JsonInclude]
    public string? Predecessor { get; internal set; }

    /// <summary>What other users see.</summary>
    [JsonIgnore]
    public string ShownName => GamerName is "" ? Name : GamerName;
}
