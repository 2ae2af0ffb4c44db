/*
 * Holds the names by which the motion code and the model graph refer to the same parameters. The
 * text is what binds the two: a value changed here has to be changed in the graph as well, while
 * renaming only the constant leaves the graph unaffected.
 */
namespace ZazovaZido;

/// <summary>What <see cref="HockeyPlayerMotion"/> tells a player's model graph, which declares the same names.</summary>
public static class ModelParameters
{
    public const string State = "State";
    public const string Variant = "Variant";
    public const string SpeedMultiplier = "SpeedMultiplier";
    public const string Naturalise = "Naturalise";
    public const string Velocity = "Velocity";
    public const string DesiredVelocity = "DesiredVelocity";
    public const string Rotation = "Rotation";
    public const string Forward = "Forward";
    public const string Acceleration = "Acceleration";
    public const string LeftHanded = "LeftHanded";
    public const string Sidestep = "Sidestep";
    public const string Drift = "Drift";
    public const string Retreating = "Retreating";
    public const string ActionDirection = "ActionDirection";
    public const string KnockedOut = "KnockedOut";
    public const string Dejected = "Dejected";

    // Of goalies alone
    public const string SaveX = "SaveX";
    public const string SaveY = "SaveY";
    public const string SaveIntensity = "SaveIntensity";
}
