namespace ZazovaZido;

/// <summary>The human's controls in a match; their object is off during a pause.</summary>
public class HumanGameControls : MatchObserver;
