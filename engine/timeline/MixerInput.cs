namespace Blueline.Engine;

/// <summary>One clip as its track's mixer sees it; outside its stretch a clip weighs 0.</summary>
public readonly record struct MixerInput(ClipBehaviour Behaviour, float Weight);
