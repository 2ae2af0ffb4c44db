namespace ZazovaZido;

/// <summary>A gap in a sequence of lights, by which a cheaper quality class thins it out.</summary>
public sealed class StadiumLightDisabled : StadiumLightBase;
