namespace Blueline.Content;

/// <summary>The skaters' taunts, by the numbers of their clips. All goalies share one of their own.</summary>
enum Taunt { CallOut, Muscles, Helicopter, Louder, Bow, Golf }
